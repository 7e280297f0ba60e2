#include "Graphics/Screen.h"
#include "Workshop/Behaviours/DimensionsChangeChecker.h"
#include "Workshop/Behaviours/LayoutHelpers.h"
#include "Workshop/Behaviours/MenuParts.h"
#include "Workshop/Behaviours/OlderHelpers.h"
#include "Workshop/Behaviours/SafeAreas.h"
#include "Workshop/Buttons/Placement.h"
#include "Workshop/Exhibits/Exhibit.h"
#include "Workshop/Exhibits/HelperBenches.h"

namespace Workshop {
namespace {

constexpr Color Pink = Color::Hex(0xEF5B8C), Blue = Color::Hex(0x2F7FD1);

// The stage stands for the screen.
template <class Area>
void ShowSafeArea(const Exhibit& exhibit) {
  UI::Image& screen = UI::AddImage(exhibit.stage, "Screen").Color(Ink).Size(260, 130).Untouchable();
  UI::AddImage(screen, "Area").Color(Blue).Stretch(4).Untouchable().Object().AddComponent<Area>();
}

void ShowDrawingRect(const Exhibit& exhibit) {
  auto& frames = exhibit.stage.AddComponent<DrawingRect>();
  frames._safeAreaLongPhone = exhibit.AddText("A long phone").Object();
  frames._safeAreaDefault = exhibit.AddText("No long phone").Object();
}

void ShowDimensions(const Exhibit& exhibit, UI::Canvas& canvas) {
  UI::Label& text = exhibit.AddText("As it was");
  canvas.Object().AddComponent<DimensionsChangeChecker>()._onDimensionsChange.Add(text, [&text] {
    text.Say(std::to_string(Screen::Current().Width()) + " x " + std::to_string(Screen::Current().Height()));
  });
}

void ShowStretching(const Exhibit& exhibit) {
  auto& stretching =
      exhibit.AddPicture().Color(Pink).Size(100, 50).Object().AddComponent<RelativeStretching>();
  exhibit.OnTap([&stretching] { stretching.width = stretching.width > 100 ? 100 : 260; });
}

void ShowButtonPositions(const Exhibit& exhibit) {
  auto& positions = exhibit.AddPicture("UI/ButtonPlay").Object().AddComponent<ButtonPositions>();
  positions._posIPad = {-90, 0};
  positions._posLongPhone = {90, 0};
}

void ShowResizableButton(const Exhibit& exhibit) {
  UI::CanvasGroup& container = UI::AddGroup(exhibit.stage, "Container");
  UI::AddImage(container, "Halo").Color(Pink).Round(70).Size(140, 140).Untouchable();
  auto& view = exhibit.stage.AddComponent<ResizableButtonView>();
  view._container = container.Box();
  view._button = UI::AddButton(container, "Button", "UI/ButtonClose").Size(110, 110);
  view.Clicked.Add(view, [&view] { view.SetActive(false); });
  exhibit.OnTap([&view] { view.SetActive(true); });
}

void ShowSideButton(const Exhibit& exhibit, UI::Canvas& canvas) {
  exhibit.AddText("At the upper right");
  UI::Image& blocker =
      UI::AddImage(canvas, "Blocker").Color(Ink.WithAlpha(0.3f)).Anchor(UI::Right).At(0, 435).Size(220, 200);
  blocker.Object().AddComponent<SideBlockersPositionSetter>()._rectTransform = blocker.Box();
  auto& button = App::PaintingScreen::AddSideButton<SaveButton>(canvas, "Save", "UI/ButtonAccept", 435);
  button.Object().Get<UI::Button>().OnClick(button, [&button] { button.Hide(true); });
  exhibit.OnTap([&button] { button.Show(true); });
}

void ShowColliders(const Exhibit& exhibit) {
  SceneObject& outer = exhibit.stage.AddChild("Outer");
  auto& shape = outer.AddComponent<PolygonCollider>();
  outer.AddChild("Inner").AddComponent<PolygonCollider>();
  auto& controller = exhibit.stage.AddComponent<DrawingCollidersController>();
  UI::Label& text = exhibit.AddText("On");
  exhibit.OnTap([&] {
    controller.SwitchColliders(!shape.IsEnabled());
    text.Say(shape.IsEnabled() ? "On" : "Off");
  });
}

void ShowRawIcon(const Exhibit& exhibit) {
  UI::Image& icon = exhibit.AddPicture().Color(Pink);
  auto& place = icon.Object().AddComponent<RawIconTransform>();
  place.Position = {70, 20, 0};
  place.Scale = {0.6f, 0.6f, 1};
  exhibit.OnTap([&] { icon.At(place.Position.XY()).Scale(place.Scale.x); });
}

// Where its row stood when the scene was left, it stands again.
class KeepsItsPlace : public Component {
 public:
  void OnStart() override { UI::RectOf(Object()).At(Kept()); }
  void OnDisabled() override { Kept() = UI::RectOf(Object()).AnchoredPosition(); }

 private:
  static Vec2& Kept() { return ScrollPositionController::Current().galleryScrollAnchorPosition; }
};

void ShowScroll(const Exhibit& exhibit) {
  UI::ScrollRect& scroll = UI::AddScroll(exhibit.stage, "Scroll").Size(280, 110).Hide();
  UI::Grid& row = UI::AddGrid(scroll, "Row").Cell({100, 100}).Rows(1);
  for (int i = 1; i <= 8; ++i) UI::AddText(row, "Number", std::to_string(i)).FontSize(70).Color(Blue);
  scroll.Show(row);
  scroll.Object().AddComponent<ScrollSetup>();
  row.Object().AddComponent<KeepsItsPlace>();
  auto& scope = exhibit.stage.AddComponent<ScrollLifetimeScope>();
  scope._sceneScrollSettings_horizontal = {scroll, row};
  exhibit.stage.AddScope([&scope](Scope::Builder& builder) { scope.Configure(builder); });
}

}  // namespace

void BuildLayoutHelpers(SceneObject&, UI::Canvas& canvas) {
  UI::Grid& grid = AddExhibits(canvas);
  ShowSafeArea<SafeArea>(AddExhibit(grid, "SafeArea", "Blue keeps clear of cut-outs"));
  ShowSafeArea<SmartSafeArea>(AddExhibit(grid, "SmartSafeArea", "The same, only at the sides"));
  ShowDrawingRect(AddExhibit(grid, "DrawingRect", "One of two, by the screen's shape"));
  ShowButtonPositions(AddExhibit(grid, "ButtonPositions", "Left on a tablet, right on a long phone"));
  ShowDimensions(AddExhibit(grid, "Dimensions", "Tells when the window's shape changes"), canvas);
  ShowStretching(AddExhibit(grid, "Stretching", "Tap: another width, the same shape"));
  ShowResizableButton(AddExhibit(grid, "WholeButton", "Goes with its halo; tap here to bring it back"));
  ShowSideButton(AddExhibit(grid, "SideButton", "Tap: a side button comes to its blocker"), canvas);
  ShowColliders(AddExhibit(grid, "Colliders", "Tap: the shapes that take touches"));
  ShowRawIcon(AddExhibit(grid, "RawIcon", "Tap: an icon goes where its card says"));
  ShowScroll(AddExhibit(grid, "KeptScroll", "A row that stands where it was left"));
}

}  // namespace Workshop
