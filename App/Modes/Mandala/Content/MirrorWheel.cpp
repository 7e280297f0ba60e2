#include "App/Modes/Mandala/Content/MirrorWheel.h"

namespace App::Mandala {
namespace {

constexpr unsigned Coral = 0xFF7A59, Grape = 0x8E6BD8;

}  // namespace

void MirrorWheel::Show(MandalaMode mode) {
  const int copies = CopiesIn(mode);
  for (int i = 0; i < 8; ++i) Object().Children()[std::size_t(i)]->SetActive(i < copies);
  for (int i = 0; i < copies; ++i)
    Object().Children()[std::size_t(i)]->Place().SetLocalRotation(90 + 360 * float(i) / float(copies));
}

MirrorWheel& AddMirrorWheel(UI::Parent parent, float size) {
  auto& wheel = UI::Add<MirrorWheel>(parent, "Mirrors").Size(size, size);
  for (int i = 0; i < 8; ++i)
    UI::AddImage(wheel, "Petal", "UI/Drop")
        .Color(Color::Hex(i % 2 ? Grape : Coral))
        .Untouchable()
        .Size(size / 4, size / 2)
        .Pivot(UI::Top)
        .At(0, 0);
  return wheel;
}

}  // namespace App::Mandala
