#include "Assets/AssetKinds.h"

#include "Assets/StandardKinds.h"
#include "Core/Run.h"

namespace Engine {

AssetKinds::AssetKinds() { DefineStandardKinds(*this); }

AssetKinds& AssetKinds::Current() { return OfRun<AssetKinds>(); }

}  // namespace Engine
