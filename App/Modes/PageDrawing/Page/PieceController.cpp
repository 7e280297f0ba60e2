/*
 * Builds and removes what the child sees of each piece: the stencil that takes paint, the template
 * below it, previews, fills, decor and the finished picture. Init comes first, as the sprites are
 * cut from its atlas page and the limits come from its settings. A piece in work has one entry at
 * the end of Paintables, and its View points to the stencil. ApplyDrawing turns that into a
 * picture, and PreparePieceForFilling later makes the fill paintable. The work on hidden parts of
 * lines goes on in the background, chained through _lines.
 */
#include "App/Modes/PageDrawing/Page/PieceController.h"

#include "App/Modes/PageDrawing/Page/PaintedAtlas.h"
#include "App/Modes/PageDrawing/Page/StrokeFill.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Graphics/ShaderMaterial.h"
#include "Physics/Collider.h"

namespace App::PageDrawing {
namespace {

constexpr Color StillToDraw = Color::Hex(0xD9F5FF);

// The shape of a picture in one colour.
Shared<Material> SilhouetteMaterial() {
  // Only the alpha comes from the picture; the colour is the renderer's own.
  return MakeMaterial("Silhouette",
                      "void main() { fragment = vec4(color.rgb, texture(_MainTex, uv).a * color.a); }");
}

Image Read(const Texture& page, const Rect& part) {
  return page.Read(int(part.x), int(part.y), int(part.width), int(part.height));
}

}  // namespace

// The settings are kept by pointer and have to outlive their use here. Previews are forgotten
// because they are keyed by the address of a piece.
void PieceController::Init(const TracingSettings& data, Shared<Texture> atlasPage,
                           Shared<Texture> originalPage) {
  _data = &data;
  _atlasPage = std::move(atlasPage);
  _originalPage = std::move(originalPage);
  _previews.clear();
}

// Takes the perimeter as the measure of size: a region of 300 by 200 pixels counts as 1000, for
// which the default settings ask 65 percent.
void PieceController::AdjustParamsForRegion(const Rect& region) const {
  _data->Threshold.SetValue(_data->GetPercent(int(2 * (region.width + region.height))));
}

Shared<Sprite> PieceController::SpriteOf(const Piece& piece) const {
  return MakeShared<Sprite>(_atlasPage, piece.Region, SpriteOptions{.name = piece.AttKey});
}

SpriteRenderer& PieceController::AddView(SceneObject& box, const std::string& name, const Piece& piece,
                                         Shared<Sprite> sprite, int order) const {
  SceneObject& object = box.AddChild(name + piece.AttKey);
  object.Place().SetLocalPosition(Vec3(piece.PositionInSkeleton));
  auto& view = object.AddComponent<SpriteRenderer>();
  view.SetSprite(std::move(sprite));
  view.SetSortingOrder(order);
  return view;
}

// As far as its way leads: nobody paints what can't be seen.
PaintableView PieceController::AddStencil(Piece& piece) const {
  // Each piece has a block of OrdersOfPiece sorting orders, and Painted, Back or Decor picks the
  // layer in it. Traced is added only while the piece is being drawn; its finished picture goes
  // without.
  const int order = Traced + piece.OrderInSkeleton * OrdersOfPiece + Painted;
  SpriteRenderer& line = AddView(*BoxStencils, "S-", piece, SpriteOf(piece), order);
  SceneObject& object = line.Object();
  object.AddComponent<PaintableSprite>();
  auto& paint = object.AddComponent<PaintableTexture>();
  auto& counter = object.AddComponent<ChannelCounter>();
  counter.isSynchronous = true;
  counter.SetEnabled(false);  // counts only when it is asked
  auto& area = object.AddComponent<BoxCollider>();
  area.SetSize(line.Size());
  area.isOnlyForCameraRays = true;
  // ApplyDrawing and others reach the paint through this view.
  piece.View = line;
  // The last two stay empty here: AddTemplate sets the template, ShowMask the preview.
  return {paint, counter, {}, {}};
}

void PieceController::AddTemplate(PaintableView& view, const Piece& piece) const {
  // The stencil's order without Painted, so the two differ by just that layer.
  const int order = Traced + piece.OrderInSkeleton * OrdersOfPiece;
  SpriteRenderer& way = AddView(*BoxTemplates, "T-", piece, SpriteOf(piece), order);
  FadeIn(way, 0.5f);
  view.Template = way;
}

void PieceController::ShowFill(Piece& fill) const {
  const int order = fill.OrderInSkeleton * OrdersOfPiece + Back;
  SpriteRenderer& view = AddView(*BoxPaintings, "P-", fill, SpriteOf(fill), order);
  FadeIn(view, 0.5f);
  fill.View = view;
}

void PieceController::ShowDecor(const Piece& piece) const {
  for (const auto& decor : piece.Decor) {
    const int order = decor->OrderInSkeleton * OrdersOfPiece + Decor;
    SpriteRenderer& view = AddView(*BoxDecor, "D-", *decor, SpriteOf(*decor), order);
    FadeIn(view, 1);
    decor->View = view;
  }
}

// The stencil comes before the template, which is entered into the same PaintableView. The entry
// goes to the end of Paintables, where RemoveStep looks for it.
void PieceController::ShowPieceWithParameter(Piece& piece) {
  AdjustParamsForRegion(piece.Region);
  PaintableView view = AddStencil(piece);
  AddTemplate(view, piece);
  if (piece.Fill) ShowFill(*piece.Fill);
  ShowDecor(piece);
  Paintables.push_back(view);
}

// One preview for each piece: asking the map creates an empty entry, and a second call finds the
// view and leaves.
void PieceController::ShowPreview(Piece& piece) {
  if (_previews[&piece]) return;
  SpriteRenderer& view = AddView(*BoxPreviews, "Preview-", *piece.Mask, SpriteOf(*piece.Mask), Back);
  view.material = SilhouetteMaterial();
  view.SetColor(StillToDraw);
  _previews[&piece] = view;
}

// Adds another piece to trace and puts those before it to rest: they take no more paint and their
// templates vanish, but what was painted stays. Without a call to ShowPreview the preview is
// simply empty.
void PieceController::ShowMask(Piece& piece) {
  AdjustParamsForRegion(piece.Region);
  for (const PaintableView& done : Paintables) {
    if (done.Paint) done.Paint->SetEnabled(false);
    if (done.Template) done.Template->Object().SetActive(false);
  }
  PaintableView view = AddStencil(piece);
  AddTemplate(view, piece);
  view.Preview = _previews[&piece];
  Paintables.push_back(view);
}

// Gives back the copy at once, before hidden places are filled. CompleteLine writes into that same
// texture later, so the sprite made from it needn't be replaced. Only pieces with a fill need
// this.
Shared<Texture> PieceController::DrawnLine(const Piece& piece, PaintableTexture& paint) {
  Shared<Texture> drawn = paint.ReadableCopy();
  if (piece.Fill) _lines = CompleteLine(_lines, drawn, _originalPage, piece.Mask->Region, piece.Region);
  return drawn;
}

// One after the other, and never so much at once that a frame gets long.
Task<> PieceController::CompleteLine(Task<> linesBefore, Shared<Texture> drawn, Shared<Texture> page,
                                     Rect line, Rect seen) {
  // Waiting for the task before keeps the lines in a row. The two rounds of reading pixels fall in
  // different frames, and FillHidden works on images of its own in the background.
  co_await linesBefore;
  co_await NextFrame();
  Image paint = drawn->Read();
  co_await NextFrame();
  // From the original page, which has none of the child's paint: the whole line by its mask, and
  // the part of it that was there to trace.
  Image whole = Read(*page, line), way = Read(*page, seen);
  drawn->Write(co_await RunInBackground(
      [paint = std::move(paint), whole = std::move(whole), way = std::move(way)]() mutable {
        return FillHidden(std::move(paint), whole, way);
      }));
}

// Makes the finished picture from the child's paint, or from the mask if the app drew it. Does
// nothing for a piece that was never shown or whose view takes no paint. A second call ends there
// too, since View then points to the plain picture.
void PieceController::ApplyDrawing(Piece& piece, bool isAutoDrawing) {
  if (!piece.View) return;
  auto* paint = piece.View->Object().GetComponent<PaintableTexture>();
  if (!paint) return;
  const Shared<Sprite> picture =
      isAutoDrawing ? SpriteOf(*piece.Mask) : MakeShared<Sprite>(DrawnLine(piece, *paint));
  const int order = piece.OrderInSkeleton * OrdersOfPiece + Painted;
  SpriteRenderer& view = AddView(*BoxPaintings, "P-", piece, picture, order);
  // AddView has put it at the place of the piece, but the picture covers the region of the mask.
  view.Place().SetLocalPosition(Vec3(piece.Mask->PositionInSkeleton));
  piece.View = view;
}

// Rubbing brings the white back, undo what was there when the picture was opened.
void PieceController::PreparePieceForFilling(Piece& piece) const {
  if (!piece.Fill || !piece.Fill->View) return;
  SpriteRenderer& view = *piece.Fill->View;
  StopHint(view);
  // Two cuts of the same region: the original page gives the white to go back to, the atlas page
  // the colours to begin with.
  const Shared<Texture> white = Cut(*_originalPage, piece.Fill->Region);
  view.SetSprite(MakeShared<Sprite>(white));
  view.Object().AddComponent<PaintableSprite>();
  auto& paint = view.Object().AddComponent<PaintableTexture>();
  paint.SetInitial(White, white);
  paint.Load(*Cut(*_atlasPage, piece.Fill->Region));
  const Image shape = white->Read();
  // Starts at the fourth byte and goes on by four: the alpha of each pixel. The collider thus
  // follows the shape of the part, not its rectangle.
  view.Object().AddComponent<PolygonCollider>().SetPicture(
      {shape.width, shape.height, shape.bytes.data() + 3, 4});
}

// Each piece in the chain of Next has added one entry, so a step of three pieces takes three from
// the end. Steps must therefore be removed last one first. It stops early when nothing is left.
void PieceController::RemoveStep(Piece& step) {
  for (Piece* piece = &step; piece; piece = piece->Next.get()) {
    if (Paintables.empty()) break;
    Paintables.back().DestroyTracing();
    Paintables.pop_back();
  }
  step.ClearEntities();
}

void PieceController::ClearDrawingStep() const {
  for (const PaintableView& view : Paintables) view.Clear();
}

void PieceController::ClearPaintables() {
  for (const PaintableView& view : Paintables) view.Destroy();
  Paintables.clear();
}

// Entries that aren't active are passed over, so earlier pieces at rest aren't woken.
void PieceController::SetInteractable(bool isInteractable) const {
  for (const PaintableView& view : Paintables)
    if (view.IsActive()) isInteractable ? view.Paint->Activate() : view.Paint->Deactivate();
}

}  // namespace App::PageDrawing
