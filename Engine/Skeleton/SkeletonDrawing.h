#pragma once
#include <vector>

#include "Graphics/DrawList.h"
#include "Skeleton/SkeletonAsset.h"

namespace Engine {

// Each part of the mesh with the material of its page, or all with the given one.
void AddSkeletonMesh(const Mesh& mesh, const std::vector<int>& pages, const SkeletonAsset& asset,
                     const DrawStyle& style, const Affine& place, Color tint, DrawList& list);

}  // namespace Engine
