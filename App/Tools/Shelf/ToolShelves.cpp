#include "App/Tools/Shelf/ToolShelves.h"

namespace App::Tools {
namespace {

constexpr float BeyondTheEdge = 260;  // so that wood fills the corner of long phones

float ButtonDistance() { return ToolsShelf::ButtonSize() / 2 + 5; }  // from the shelf's middle

UI::Button& AddBackLayer(UI::Parent parent) {
  UI::Image& layer = UI::AddImage(parent, "BackLayer").Color(Clear).Stretch().Untouchable();
  return UI::MakeButton(layer);
}

InstrumentButton& AddInstrumentButton(UI::Parent parent) {
  UI::Image& plate = UI::AddImage(parent, "InstrumentButton", "Tools/SwatchFill")
                         .Size(ToolsShelf::ButtonSize(), ToolsShelf::ButtonSize());
  UI::MakeButton(plate).PressedScale(0.88f);
  auto& button = plate.Object().AddComponent<InstrumentButton>();
  button.buttonImage = plate;
  return button;
}

void AddPanel(PaintShelf& shelf, float middle) {
  UI::TouchArea& panel = UI::AddTouchArea(*shelf.container, "Shelf").Dock(UI::Right);
  panel.At(0, middle).Size(ToolsShelf::Width(), 4 * ButtonDistance() + 52);
  shelf.shelf = panel.Box();
  UI::AddImage(panel, "Wood", "Tools/Shelf").Untouchable().Stretch(0, 0, -BeyondTheEdge, 0);
  shelf.colorPaletteView =
      AddColorPaletteView(panel, "ColorButton", ToolsShelf::ButtonSize()).At(4, ButtonDistance());
  shelf.instrumentButton = AddInstrumentButton(panel);
  UI::RectOf(shelf.instrumentButton->Object()).At({4, -ButtonDistance()});
}

// A speech bubble whose tail points at the button that opened it.
template <class Palette>
Palette& AddBubble(PaintShelf& shelf, const std::string& name, float buttonY) {
  UI::Image& bubble = UI::AddImage(*shelf.container, name, "Tools/Bubble").Dock(UI::Right).At(0, 0);
  auto& palette = bubble.Object().AddComponent<Palette>();
  palette.paletteCanvasGroup = bubble.Object().AddComponent<UI::CanvasGroup>();
  UI::Image& tail = UI::AddImage(bubble, "Tail", "Tools/BubbleTail").Untouchable();
  tail.Anchor(UI::Right).Pivot(UI::Left).At(-23, buttonY);
  palette.tail = tail;
  palette.buttonY = buttonY;
  tail.Object().AddComponent<UI::LayoutElement>().isIgnored = true;
  return palette;
}

void AddColors(PaintShelf& shelf, float middle) {
  auto& colors = AddBubble<ShelfPaletteColors>(shelf, "Colors", middle + ButtonDistance());
  auto& grid = colors.Object().AddComponent<UI::Grid>();
  grid.Cell({colors.itemSize, colors.itemSize}).Pad(ShelfPaletteColors::Padding);
  UI::FitToContent(grid);
  colors.colorsContainer = grid;
  shelf.shelfPaletteColors = colors;
}

void AddInstruments(PaintShelf& shelf) {
  auto& tools = AddBubble<ShelfPaletteInstrument>(shelf, "Instruments", 20);
  UI::Image& board = UI::AddImage(tools, "Board", "Tools/Shelf").Untouchable();
  board.Dock(UI::Bottom).StretchX(24, 24).At(0, 34).Height(64);
  board.pixelsPerUnit = 2;
  board.Object().AddComponent<UI::LayoutElement>().isIgnored = true;
  auto& row = tools.Object().AddComponent<UI::Stack>();
  row.Align(UI::Bottom).Pad({44, 64, 44, 20});
  UI::FitToContent(row, true, false);
  tools.instrumentsContainer = tools.Object();
  tools.shelf = shelf;
  shelf.shelfPaletteInstrument = tools;
}

void AddTapParticles(PaintShelf& shelf) {
  auto& particles = UI::Add<UI::ParticleGraphic>(*shelf.container, "TapParticles");
  particles.playsAtOnce = false;
  ParticleSettings& settings = particles.particles.settings;
  settings.duration = 0.3f;
  settings.loops = false;
  settings.rate = 0;
  settings.bursts = {{0, 10, 14}};
  settings.shape = FromCircle{0.5f, true};
  settings.lifetime = {0.35f, 0.7f};
  settings.speed = {2, 5};
  settings.size = {0.2f, 0.45f};
  settings.rotation = {0, 360};
  settings.spin = {-180, 180};
  settings.sizeOverLife = Curve::Line(1, 0);
  settings.sprites = {UI::SpriteNamed("UI/Star"), UI::SpriteNamed("UI/Sparkle")};
  shelf.tapParticles = particles;
}

PaintShelf& AddShelf(UI::Parent parent, const std::string& name, float middle) {
  auto& shelf = UI::AddObject(parent, name).AddComponent<PaintShelf>();
  UI::RectOf(shelf.Object()).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  shelf.container = UI::AddGroup(shelf, "Container").Object();
  shelf.bgLayerButton = AddBackLayer(*shelf.container);
  AddPanel(shelf, middle);
  AddColors(shelf, middle);
  AddInstruments(shelf);
  AddTapParticles(shelf);
  return shelf;
}

}  // namespace

ToolSwitchService& AddToolShelves(UI::Parent canvas, const ToolShelvesLayout& layout) {
  UI::CanvasGroup& group = UI::AddGroup(canvas, "ToolShelves");
  auto& service = group.Object().AddComponent<ToolSwitchService>();
  service.canvasGroup = group;
  service.toolsDrawing = AddShelf(service, "DrawingShelf", layout.middle);
  service.toolsColoring = AddShelf(service, "ColoringShelf", layout.middle);
  service.toolsDrawing->shelfPaletteInstrument->overridePreset = layout.drawingTools;
  return service;
}

}  // namespace App::Tools
