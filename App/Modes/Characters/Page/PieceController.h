#pragma once
#include <map>

#include "App/Modes/Characters/Page/PaintableView.h"
#include "App/Modes/Characters/Page/Piece.h"
#include "App/Modes/Characters/Page/TracingSettings.h"
#include "Async/Task.h"

namespace App::Characters {

// Shows a character's pieces on the page.
//
// 1. What is traced: its way, the line that takes the paint, and white within it.
// 2. When it is done, what the child painted takes their place, and the white can be coloured later. Where
//    other parts cover the line, it is completed in the nearest colours: the parts may move apart.
//
// From the back to the front everything has the order that it has in the character, so that nothing changes
// places when that comes alive. Only what is being traced lies above all others.
class PieceController : public Component {
 public:
  Required<SceneObject> boxPreviews{*this, "boxPreviews"}, boxTemplates{*this, "boxTemplates"};
  Required<SceneObject> boxStencils{*this, "boxStencils"};
  Required<SceneObject> boxPaintings{*this, "boxPaintings"}, boxDecor{*this, "boxDecor"};

  std::vector<PaintableView> paintables;  // of the steps shown so far

  // The page as the child has painted it so far, and as it was at first.
  void Init(const TracingSettings& data, Shared<Texture> atlasPage, Shared<Texture> originalPage);

  void ShowPieceWithParameter(Piece& piece);
  // Letters and digits: all of their shape is there from the beginning.
  void ShowPreview(Piece& piece);
  void ShowMask(Piece& piece);

  // Makes the painted line a part of the picture. With isAutoDrawing it is the one that the opened page has.
  void ApplyDrawing(Piece& piece, bool isAutoDrawing);
  Task<> LinesAreComplete() const { return _lines; }  // also where other parts cover them
  void CompleteLinesAtOnce();                         // for when no more frames may come
  int LinesVersion() const { return _linesVersion; }  // changes when a line is removed or completed
  void PreparePieceForFilling(Piece& piece) const;
  // Leaves the page as if the step had never been shown.
  void RemoveStep(Piece& step);
  void ClearDrawingStep() const;
  void ClearPaintables();
  void SetInteractable(bool isInteractable) const;

 private:
  // A line that other parts may cover. `whole` and `seen` are its places on the page: those of the whole line
  // and of the part that is seen.
  struct CoveredLine {
    Shared<Texture> drawn, page;
    Rect whole, seen;
  };
  enum Order { Back = 0, Decor = 1, Painted = 1, OrdersOfPiece = 2, Traced = 1000 };

  void AdjustParamsForRegion(const Rect& region) const;
  Shared<Sprite> SpriteOf(const Piece& piece) const;
  SpriteRenderer& AddView(SceneObject& box, const std::string& name, const Piece& piece,
                          Shared<Sprite> sprite, int order) const;
  PaintableView AddStencil(Piece& piece) const;
  void AddTemplate(PaintableView& view, const Piece& piece) const;
  Shared<Texture> DrawnLine(const Piece& piece, PaintableTexture& paint);
  Task<> CompleteLine(Task<> linesBefore, CoveredLine line);
  void ShowFill(Piece& fill) const;
  void ShowDecor(const Piece& piece) const;

  const TracingSettings* _data = nullptr;
  Shared<Texture> _atlasPage, _originalPage;
  Task<> _lines = Finished();
  int _linesVersion = 0;
  std::vector<CoveredLine> _incomplete;
  std::map<const Piece*, Ref<SpriteRenderer>> _previews;
};

}  // namespace App::Characters
