#pragma once
#include "App/ContentDelivery/WorldsData.h"

namespace App::ContentDelivery {

// Where something is: a bundle below the content's folder, or an asset in its bundle.
class IPathProvider {
 public:
  virtual ~IPathProvider() = default;
  virtual std::string Path() const = 0;
};

class FixedPath : public IPathProvider {
 public:
  explicit FixedPath(std::string path) : _path(std::move(path)) {}
  std::string Path() const override { return _path; }

 private:
  std::string _path;
};

struct WorldPathProvider : FixedPath {
  explicit WorldPathProvider(const World& world) : FixedPath(world.name + "/" + world.name + ".bundle") {}
};
struct WorldIconPathProvider : FixedPath {
  explicit WorldIconPathProvider(const World& world)
      : FixedPath(world.name + "/" + world.name + "_icon.bundle") {}
};
struct CharacterPathProvider : FixedPath {
  CharacterPathProvider(const World& world, const Character& character)
      : FixedPath(world.name + "/" + character.name + "/" + character.name + ".bundle") {}
};
struct CharacterIconPathProvider : FixedPath {
  CharacterIconPathProvider(const World& world, const Character& character)
      : FixedPath(world.name + "/" + character.name + "/" + character.name + "_icon.bundle") {}
};

// What a bundle is known by. A world's bundles have the world's version, a character's the character's.
struct DownloadableData {
  std::string url;  // its path
  int version = 0;

  DownloadableData(const IPathProvider& path, int version) : url(path.Path()), version(version) {}
  auto operator<=>(const DownloadableData&) const = default;
};

}  // namespace App::ContentDelivery
