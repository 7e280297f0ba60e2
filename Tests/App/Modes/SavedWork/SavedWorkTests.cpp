#include <gtest/gtest.h>

#include "Painting/PaintingState.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Support/TraceCharacter.h"
#include "Support/VisibleObjects.h"

namespace App::Painting {
namespace {

using namespace Engine;
using Play::FindVisible, Play::Player;

// Places on a small screen, which is quick to play on.
constexpr int Width = 640, Height = 400;
void Paint(Player& player) { player.Drag({280, 190}, {360, 210}, 0.3); }
void TracePart(Player& player) { Play::TraceCharacter(player, 1); }
void ScratchFree(Player& player) {
  for (float y = 35; y < 380; y += 25) player.Drag({95, y}, {555, y}, 0.3);
  player.WaitForObject("InstrumentButton", 8);
  player.Wait(1.5);
  Paint(player);
}

struct Mode {
  const char* name;
  const char* menu;
  const char* newCard;  // opens the picture for the first time
  const char* card;     // and later
  const char* save;     // one of its files
  void (*work)(Player&);
  bool savesUnchanged = false;
};

constexpr Mode Modes[] = {
    {"Coloring", "ColoringMenu", "Cat", "Cat", "coloring/Cat/icon.png", Paint},
    {"Scratch", "ScratchMenu", "Unicorn", "Unicorn", "scratch/Unicorn/icon.png", ScratchFree},
    {"Mandala", "MandalaMenu", "Owl", "Owl", "mandala/Owl/icon.png", Paint},
    {"FreeDrawing", "FreeDrawingMenu", "AddCanvas", "image_1", "free_drawing/image_1/icon.png", Paint},
    {"Character", "CharacterTest", "Cat", "Cat", "Animals/atlas/Cat.png", TracePart, true},
};

// However a game is left, the child's work is there again; each mode is a line of the table.
class SavedWorkTest : public testing::TestWithParam<Mode> {
 protected:
  void Open(const char* card = GetParam().card) {
    player_.WaitForObject(card, 10);
    player_.Wait(0.5);
    player_.Tap(card);
    player_.WaitForScene("Game", 10);
    player_.Wait(2.5);
    Answer("Decline");  // not to start over
  }
  void OpenAndWork() {
    Open(GetParam().newCard);
    GetParam().work(player_);
  }
  void Leave() {
    player_.Tap("Back");
    player_.Wait(1);
    Answer("Accept");  // although it isn't done yet
    player_.WaitForScene(GetParam().menu, 10);
  }
  void Answer(const char* button) {
    if (!FindVisible(button)) return;
    player_.Tap(button);
    player_.Wait(1.5);
  }

  // All that can still be painted on.
  static std::vector<Image> Work() {
    std::vector<Image> surfaces;
    for (PaintableTexture* surface : PaintingState::Current().Surfaces())
      if (surface->TakesPaint()) surfaces.push_back(surface->ReadableCopy()->Read());
    return surfaces;
  }
  Path Save() const { return folder_ / "files" / GetParam().save; }
  bool IsSaved() const { return std::filesystem::exists(Save()); }

  TempFolder folder_;
  Player player_{{.width = Width,
                  .height = Height,
                  .dpi = 75,
                  .data = folder_.Path(),
                  .app = {.firstScene = GetParam().menu}}};
};

TEST_P(SavedWorkTest, LeavingSavesWhatHasChanged) {
  Open(GetParam().newCard);
  Leave();
  EXPECT_EQ(IsSaved(), GetParam().savesUnchanged);
  Open();
  GetParam().work(player_);
  const std::vector<Image> work = Work();
  Leave();
  const auto saved = std::filesystem::last_write_time(Save());
  Open();
  EXPECT_EQ(Work(), work);
  Leave();
  if (!GetParam().savesUnchanged) EXPECT_EQ(std::filesystem::last_write_time(Save()), saved);
}

TEST_P(SavedWorkTest, APauseSavesBecauseTheAppMayNeverComeBack) {
  OpenAndWork();
  const std::vector<Image> work = Work();
  player_.Pause();
  player_.StartAfterKill();
  Open();
  EXPECT_EQ(Work(), work);
}

TEST_P(SavedWorkTest, ARestOfTheFingersSavesBecauseTheAppMayCrash) {
  OpenAndWork();
  player_.Wait(3);
  const std::vector<Image> work = Work();
  player_.StartAfterKill();
  Open();
  EXPECT_EQ(Work(), work);
}

TEST_P(SavedWorkTest, OnAFullDiskItWaitsInMemoryForRoom) {
  Open(GetParam().newCard);
  player_.FillDisk(true);
  GetParam().work(player_);
  const std::vector<Image> work = Work();
  Leave();
  player_.Wait(3);
  Answer("OK");  // parents are told
  EXPECT_FALSE(IsSaved());
  player_.FillDisk(false);
  player_.Wait(31);
  player_.StartAfterKill();
  Open();
  EXPECT_EQ(Work(), work);
}

void PrintTo(const Mode& mode, std::ostream* out) { *out << mode.name; }

INSTANTIATE_TEST_SUITE_P(Modes, SavedWorkTest, testing::ValuesIn(Modes),
                         [](const auto& mode) { return std::string(mode.param.name); });

}  // namespace
}  // namespace App::Painting
