#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Menus/CardsGallery/GalleryMenuView.h"
#include "UI/UI.h"

namespace App::Menus {

// The usual scene of a mode's menu: framed pictures in two rows before the menus' background, and the way
// back.
//
//   const GalleryMenu menu = AddGalleryMenu(scene);
//   scene.AddScope([menu](Scope::Builder& builder) {
//     RegisterGalleryMenu(builder, menu, "ScratchCard", "ScratchMenuLifetimeScope");
//     ...                                    // the mode's IGameKeyProvider and its GalleryMenuController
//   });
struct GalleryMenu {
  Ref<GalleryMenuView> view;
  Ref<UI::ScrollRect> scroll;
  Ref<UI::Canvas> screen;
};

GalleryMenu AddGalleryMenu(SceneObject& scene);
// Celebrates the picture that the child has just worked on.
void AddIconParticles(const GalleryMenu& menu);
void RegisterGalleryMenu(Scope::Builder& builder, const GalleryMenu& menu, const std::string& cardTemplate,
                         const std::string& scopeName);

// A picture in its frame.
void FillFramedCard(SceneObject& card, GalleryCardView& view);

}  // namespace App::Menus
