#include "Assets/Bundle.h"

#include <algorithm>

#include "Storage/CountPixels.h"
#include "Storage/Files.h"

namespace Engine {
namespace {

constexpr std::size_t LargestBundle = std::size_t{256} << 20;  // unpacked

}  // namespace

class Bundle::ArchiveFiles : public AssetFiles {
 public:
  explicit ArchiveFiles(Bytes archive) : archive_(std::move(archive)) {
    if (archive_.UnpackedSize() > LargestBundle) throw Failure("a bundle claims to be too large");
    for (const std::string& name : archive_.Names()) pixels_ += CountPixels(archive_.Read(name)).value_or(0);
  }
  std::size_t Pixels() const { return pixels_; }
  std::vector<std::string> Names() const { return archive_.Names(); }
  bool Has(const std::string& name) const override { return archive_.Contains(name); }
  Bytes Read(const std::string& name) const override { return archive_.Read(name); }

 private:
  ZipReader archive_;
  std::size_t pixels_ = 0;
};

Bundle::Bundle(std::string name, std::shared_ptr<const ArchiveFiles> files)
    : name_(std::move(name)), files_(std::move(files)), store_(std::make_shared<AssetStore>(files_)) {}

std::shared_ptr<Bundle> Bundle::Open(std::string name, Bytes archive) {
  auto files = std::make_shared<const ArchiveFiles>(std::move(archive));
  return std::shared_ptr<Bundle>(new Bundle(std::move(name), std::move(files)));
}

Task<std::shared_ptr<Bundle>> Bundle::OpenFile(Path file) {
  co_return co_await RunInBackground([file] { return Open(file.filename().string(), Files::Read(file)); });
}

std::vector<std::string> Bundle::AssetNames() const { return files_->Names(); }
std::size_t Bundle::Pixels() const { return files_->Pixels(); }

std::string Bundle::FileOf(const std::string& shortName, const std::vector<std::string>& endings) const {
  for (const std::string& name : files_->Names()) {
    const bool isNamed =
        name == shortName || ShortName(name) == shortName || WithoutEnding(ShortName(name)) == shortName;
    const bool isOfKind =
        std::any_of(endings.begin(), endings.end(), [&](const auto& end) { return name.ends_with(end); });
    if (isNamed && isOfKind) return name;
  }
  return "";
}

void Bundle::Unload(const std::string& shortName) {
  for (const std::string& name : files_->Names())
    if (ShortName(name) == shortName || WithoutEnding(ShortName(name)) == shortName) store_->Unload(name);
}

}  // namespace Engine
