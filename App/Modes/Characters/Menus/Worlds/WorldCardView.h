#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "App/Modes/Characters/Menus/Cards/CardParts.h"

namespace App::Characters {

class WorldCardView : public BaseCardView {
 public:
  Event<WorldCardView&> onSelect;

  Required<BaseCardContent> content{*this, "content"};
  Required<UI::Label> title{*this, "title"};
  Required<NewContentNotificationComponent> newContentNotification{*this, "newContentNotification"};
  Required<SceneObject> graduationCap{*this, "graduationCap"};  // of worlds to learn in

  ContentDelivery::World world;

  // A world to learn in wears its hat, never the badge for new content.
  void Show(const ContentDelivery::World& world, bool hasNewContent);
  void OnCreated() override { content->button->OnClick(*this, &WorldCardView::Select); }

 private:
  void Select() { onSelect(*this); }
};

// Shows the world's name in the app's language, or as the catalogue has it when there is no translation.
void ShowWorldName(UI::Label& label, const std::string& world);

// The template "WorldCard".
void DefineWorldCard();
WorldCardView& AddWorldCard(SceneObject& parent);

}  // namespace App::Characters
