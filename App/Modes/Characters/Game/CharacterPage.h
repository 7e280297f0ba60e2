#pragma once
#include "App/Modes/Characters/Content/ChosenCharacter.h"
#include "App/Modes/Characters/Page/CameraController.h"
#include "App/Modes/Characters/Page/LivingCharacter.h"
#include "App/Modes/Characters/Page/PieceController.h"
#include "App/Modes/Characters/Page/TouchedPartSelector.h"

namespace App::Characters {

// The character that is open: on the page, piece by piece, and alive on its stage.
class CharacterPage : public Component {
 public:
  static constexpr const char *CharacterKey = "spine", *FriendKey = "optional";

  Required<PieceController> pieces{*this, "pieces"};
  Required<SpriteTapHandler> character{*this, "character"};  // the parent of all its drawn pieces
  Required<SceneObject> stage{*this, "stage"};               // where it comes alive
  Required<CameraController> camera{*this, "camera"};

  TracingSettings data;
  Pieces steps;
  std::shared_ptr<LivingCharacter> living;
  Shared<Texture> livingAtlas;                    // of the living character, in the child's colours
  std::shared_ptr<LivingCharacter> livingFriend;  // joins in with a letter or digit; then nothing is saved

  bool IsOpen() const { return living != nullptr; }
  bool HasOptional() const { return livingFriend != nullptr; }
  int StepCount() const { return int(steps.size()); }

  void Open(Shared<Texture> paintedPage = nullptr);
  void Close();
  Task<> MakeLivingAtlas(CancellationToken token);
  void ShowWhole(float time) {
    camera->ZoomOutAsync(*pieces->boxPaintings, *pieces->boxDecor, time).Forget();
  }

 private:
  std::shared_ptr<LivingCharacter> AddCharacter(const char* key, std::shared_ptr<SkeletonAsset> asset,
                                                int order);
  Vec2 PositionBesideFriend() const;

  Needs<ChosenCharacter> _chosen{*this};
  Needs<Game::CharacterAnimator> _players{*this};
};

}  // namespace App::Characters
