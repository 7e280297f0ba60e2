#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>
#include <vector>

#include "Core/Heap.h"

namespace Engine {
namespace {

#if !__has_feature(address_sanitizer)  // which has a heap of its own
TEST(Heap, GivesBackWhatIsFreeAmongWhatIsInUse) {
  constexpr std::size_t Megabyte = 1 << 20;
  const auto resident = [] {
    std::size_t all = 0, pages = 0;
    std::ifstream("/proc/self/statm") >> all >> pages;
    return pages * std::size_t(sysconf(_SC_PAGESIZE)) / Megabyte;
  };
  PrepareHeap();
  std::vector<std::vector<char>> blocks(101);
  for (auto& block : blocks) block.assign(Megabyte, 'x');
  blocks.erase(blocks.begin(), blocks.end() - 1);
  const std::size_t before = resident();
  GiveBackFreeMemory();
  EXPECT_LT(resident() + 80, before);
  EXPECT_EQ(blocks.front(), std::vector<char>(Megabyte, 'x'));
}
#endif

}  // namespace
}  // namespace Engine
