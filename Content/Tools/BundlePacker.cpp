// BundlePacker OUTPUT FILE_OR_FOLDER...: packs assets into a bundle that the app can download.
#include <cstdio>

#include "Storage/Files.h"
#include "Storage/Zip.h"

int main(int count, char** arguments) {
  if (count < 3) {
    std::fprintf(stderr, "usage: BundlePacker OUTPUT FILE_OR_FOLDER...\n");
    return 1;
  }
  try {
    Engine::Files::Write(arguments[1], Engine::PackFiles({arguments + 2, arguments + count}));
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
    return 1;
  }
}
