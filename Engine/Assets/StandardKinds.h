#pragma once

namespace Engine {

class AssetKinds;

// std::string (texts), Texture, Sprite, Material, SkeletonAsset and SoundClip.
void DefineStandardKinds(AssetKinds& kinds);

}  // namespace Engine
