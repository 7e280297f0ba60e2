#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "App/Modes/PageDrawing/Menus/Cards/CardParts.h"

namespace App::PageDrawing {

// The card of a world.
class WorldCardView : public BaseCardView {
 public:
  Event<WorldCardView&> OnSelect;

  Required<BaseCardContent> Content{*this, "Content"};
  Required<UI::Label> Title{*this, "Title"};
  Required<NewContentNotificationComponent> NewContentNotification{*this, "NewContentNotification"};
  Required<SceneObject> _graduationCap{*this, "_graduationCap"};  // of worlds to learn in

  ContentDelivery::World World;

  // A world to learn in wears its hat, never the badge for new content.
  void Show(const ContentDelivery::World& world, bool hasNewContent);
  void OnCreated() override { Content->Button->OnClick(*this, &WorldCardView::Select); }

 private:
  void Select() { OnSelect(*this); }
};

// As the app calls it in the language of the moment.
void ShowWorldName(UI::Label& label, const std::string& world);

// The template "WorldCard".
void DefineWorldCard();
WorldCardView& AddWorldCard(SceneObject& parent);

}  // namespace App::PageDrawing
