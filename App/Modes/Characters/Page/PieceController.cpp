/*
 * Builds the sprites of a character's pieces, lets them take paint and turns the result into parts
 * of the picture. A shown piece gets a stencil for the paint and a template below it, both kept in
 * one entry of `paintables`; ApplyDrawing reads the paint back through piece.view and puts a
 * picture in its place. Lines that still need completing go through a chain of tasks, with
 * _incomplete as the list of open ones. Init has to come first, as the views are cut from its
 * pages.
 */
#include "App/Modes/Characters/Page/PieceController.h"

#include "App/Modes/Characters/Page/PaintedAtlas.h"
#include "App/Modes/Characters/Page/StrokeFill.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Graphics/ShaderMaterial.h"
#include "Physics/Collider.h"

namespace App::Characters {
namespace {

constexpr Color StillToDraw = Color::Hex(0xD9F5FF);

// The shape of a picture in one colour.
Shared<Material> SilhouetteMaterial() {
  return MakeMaterial("Silhouette",
                      "void main() { fragment = vec4(color.rgb, texture(_MainTex, uv).a * color.a); }");
}

}  // namespace

void PieceController::Init(const TracingSettings& data, Shared<Texture> atlasPage,
                           Shared<Texture> originalPage) {
  _data = &data;
  _atlasPage = std::move(atlasPage);
  _originalPage = std::move(originalPage);
  _previews.clear();
}

void PieceController::AdjustParamsForRegion(const Rect& region) const {
  // A region of 300 x 200 has the perimeter 1000, for which the default tunings give 65 percent.
  _data->threshold.SetValue(_data->GetPercent(int(2 * (region.width + region.height))));
}

Shared<Sprite> PieceController::SpriteOf(const Piece& piece) const {
  return MakeShared<Sprite>(_atlasPage, piece.region, SpriteOptions{.name = piece.attKey});
}

SpriteRenderer& PieceController::AddView(SceneObject& box, const std::string& name, const Piece& piece,
                                         Shared<Sprite> sprite, int order) const {
  SceneObject& object = box.AddChild(name + piece.attKey);
  object.Place().SetLocalPosition(Vec3(piece.positionInSkeleton));
  auto& view = object.AddComponent<SpriteRenderer>();
  view.SetSprite(std::move(sprite));
  view.SetSortingOrder(order);
  return view;
}

// Only the visible part of a line takes paint.
PaintableView PieceController::AddStencil(Piece& piece) const {
  // With orderInSkeleton 7 the line gets 1000 + 14 + 1 = 1015 and its template 1014, while its
  // finished picture gets 15. Finished pieces stay below the traced ones as long as
  // orderInSkeleton is under 500.
  const int order = Traced + piece.orderInSkeleton * OrdersOfPiece + Painted;
  SpriteRenderer& line = AddView(*boxStencils, "S-", piece, SpriteOf(piece), order);
  SceneObject& object = line.Object();
  object.AddComponent<PaintableSprite>();
  auto& paint = object.AddComponent<PaintableTexture>();
  auto& counter = object.AddComponent<ChannelCounter>();
  counter.isSynchronous = true;
  counter.SetEnabled(false);  // counts only when it is asked
  auto& area = object.AddComponent<BoxCollider>();
  area.SetSize(line.Size());
  area.isOnlyForCameraRays = true;
  piece.view = line;
  return {paint, counter, {}, {}};
}

void PieceController::AddTemplate(PaintableView& view, const Piece& piece) const {
  const int order = Traced + piece.orderInSkeleton * OrdersOfPiece;
  SpriteRenderer& way = AddView(*boxTemplates, "T-", piece, SpriteOf(piece), order);
  FadeIn(way, 0.5f);
  view.way = way;
}

void PieceController::ShowFill(Piece& fill) const {
  const int order = fill.orderInSkeleton * OrdersOfPiece + Back;
  SpriteRenderer& view = AddView(*boxPaintings, "P-", fill, SpriteOf(fill), order);
  FadeIn(view, 0.5f);
  fill.view = view;
}

void PieceController::ShowDecor(const Piece& piece) const {
  for (const auto& decor : piece.decor) {
    const int order = decor->orderInSkeleton * OrdersOfPiece + Decor;
    SpriteRenderer& view = AddView(*boxDecor, "D-", *decor, SpriteOf(*decor), order);
    FadeIn(view, 1);
    decor->view = view;
  }
}

void PieceController::ShowPieceWithParameter(Piece& piece) {
  AdjustParamsForRegion(piece.region);
  PaintableView view = AddStencil(piece);
  AddTemplate(view, piece);
  if (piece.fill) ShowFill(*piece.fill);
  ShowDecor(piece);
  paintables.push_back(view);
}

void PieceController::ShowPreview(Piece& piece) {
  // The lookup makes an empty entry for a piece without a preview, so a second call adds no second
  // silhouette. The key is the piece's address.
  if (_previews[&piece]) return;
  SpriteRenderer& view = AddView(*boxPreviews, "Preview-", *piece.mask, SpriteOf(*piece.mask), Back);
  view.material = SilhouetteMaterial();
  view.SetColor(StillToDraw);
  _previews[&piece] = view;
}

void PieceController::ShowMask(Piece& piece) {
  AdjustParamsForRegion(piece.region);
  // Earlier lines stop taking paint and their templates are hidden, but they stay in `paintables`,
  // where RemoveStep counts on one entry for each piece.
  for (const PaintableView& done : paintables) {
    if (done.paint) done.paint->SetEnabled(false);
    if (done.way) done.way->Object().SetActive(false);
  }
  PaintableView view = AddStencil(piece);
  AddTemplate(view, piece);
  view.preview = _previews[&piece];
  paintables.push_back(view);
}

Shared<Texture> PieceController::DrawnLine(const Piece& piece, PaintableTexture& paint) {
  const Shared<Texture> painted = paint.ReadableCopy(), drawn = AsWholeLine(piece, painted);
  // Only a line that comes back as the very texture that was painted is queued. The picture shows
  // this texture at once, and CompleteLine later writes into it.
  const bool isCutAlike = drawn == painted;
  if (piece.fill && isCutAlike) {
    _incomplete.push_back({drawn, _originalPage, piece.mask->region, piece.region});
    // Each line waits for the one before. The task gets its own copy of the record, because
    // _incomplete may change meanwhile.
    _lines = CompleteLine(_lines, _incomplete.back());
  }
  return drawn;
}

// Lines are completed one after the other and in small steps, so that no frame gets long.
Task<> PieceController::CompleteLine(Task<> linesBefore, CoveredLine line) {
  co_await linesBefore;
  co_await NextFrame();
  Image paint = line.drawn->Read();
  co_await NextFrame();
  Image whole = Read(*line.page, line.whole), way = Read(*line.page, line.seen);
  const Image complete = co_await RunInBackground(
      [paint = std::move(paint), whole = std::move(whole), way = std::move(way)]() mutable {
        return FillHidden(std::move(paint), whole, way);
      });
  if (std::erase_if(_incomplete, [&](const CoveredLine& left) { return left.drawn == line.drawn; }) == 0)
    co_return;  // CompleteLinesAtOnce has done it
  line.drawn->Write(complete);
  ++_linesVersion;
}

void PieceController::CompleteLinesAtOnce() {
  // The list is emptied first, so a CompleteLine that is still under way finds nothing to erase
  // and writes nothing.
  for (const CoveredLine& line : std::exchange(_incomplete, {})) {
    line.drawn->Write(
        FillHidden(line.drawn->Read(), Read(*line.page, line.whole), Read(*line.page, line.seen)));
    ++_linesVersion;
  }
}

void PieceController::ApplyDrawing(Piece& piece, bool isAutoDrawing) {
  if (!piece.view) return;
  auto* paint = piece.view->Object().GetComponent<PaintableTexture>();
  // After a first call piece.view is a plain picture without a PaintableTexture, so a second call
  // ends here.
  if (!paint) return;
  const Shared<Sprite> picture =
      isAutoDrawing ? SpriteOf(*piece.mask) : MakeShared<Sprite>(DrawnLine(piece, *paint));
  const int order = piece.orderInSkeleton * OrdersOfPiece + Painted;
  SpriteRenderer& view = AddView(*boxPaintings, "P-", piece, picture, order);
  // AddView has used the place of the visible part; the picture belongs at that of the whole line.
  view.Place().SetLocalPosition(Vec3(piece.mask->positionInSkeleton));
  piece.view = view;
}

// The eraser brings the white back. Undo goes back no further than to the paint that the opened page had.
void PieceController::PreparePieceForFilling(Piece& piece) const {
  if (!piece.fill || !piece.fill->view) return;
  SpriteRenderer& view = *piece.fill->view;
  StopHint(view);
  // The same region is cut twice: the original page gives the white that is the initial state, the
  // atlas page the colours painted so far.
  const Shared<Texture> white = Cut(*_originalPage, piece.fill->region);
  view.SetSprite(MakeShared<Sprite>(white));
  view.Object().AddComponent<PaintableSprite>();
  auto& paint = view.Object().AddComponent<PaintableTexture>();
  paint.SetInitial(White, white);
  paint.Load(*Cut(*_atlasPage, piece.fill->region));
  // Byte 3 is the alpha of the first pixel and byte 7 that of the second, so the touchable outline
  // follows the shape and not its rectangle.
  const Image shape = white->Read();
  view.Object().AddComponent<PolygonCollider>().SetPicture(
      {shape.width, shape.height, shape.bytes.data() + 3, 4});
}

// Entries are taken from the end, one for each linked piece, so the step has to be the last one
// shown: with one `next` it drops the last two. After ClearPaintables there are none left, and
// only the step's views go.
void PieceController::RemoveStep(Piece& step) {
  ++_linesVersion;
  for (Piece* piece = &step; piece; piece = piece->next.get()) {
    if (paintables.empty()) break;
    paintables.back().DestroyTracing();
    paintables.pop_back();
  }
  step.ClearEntities();
}

void PieceController::ClearDrawingStep() const {
  for (const PaintableView& view : paintables) view.Clear();
}

void PieceController::ClearPaintables() {
  for (const PaintableView& view : paintables) view.Destroy();
  paintables.clear();
}

void PieceController::SetInteractable(bool isInteractable) const {
  for (const PaintableView& view : paintables)
    if (view.IsActive()) isInteractable ? view.paint->Activate() : view.paint->Deactivate();
}

}  // namespace App::Characters
