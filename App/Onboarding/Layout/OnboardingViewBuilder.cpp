#include "App/ContentDelivery/WorldNames.h"
#include "App/Onboarding/Layout/OnboardingLayout.h"
#include "App/Onboarding/Layout/PageParts.h"

namespace App::Onboarding {
namespace {

using Layout = OnboardingLayout;

void AddFriends(UI::Parent page, const Layout& layout) {
  SceneObject& friends = UI::AddObject(page, "Friends");
  UI::RectOf(friends).Anchor(UI::Bottom).At(layout.welcome.friends);
  friends.Place().SetLocalScale(layout.welcome.friendsScale);
  AddCharacter(friends, "Mora", {-390, -30}, 0.75f, "joy");
  AddCharacter(friends, "Toto", {390, -20}, 0.7f, "joy");
  AddCharacter(friends, "VexiLom", {0, 0}, 1, "hello");
  AddCharacter(friends, "Pip", {215, -90}, 0.6f, "joy");
}

WelcomePageView& BuildWelcomePage(UI::Parent parent, const Layout& layout) {
  UI::CanvasGroup& page = AddPage(parent, "WelcomePage");
  WithOutline(AddTitle(page, "onboarding-welcome-title"))
      .Dock(UI::Bottom)
      .At(layout.welcome.title)
      .Size(layout.welcome.titleSize)
      .FitFont(layout.welcome.fontSize)
      .Color(White);
  AddFriends(page, layout);
  UI::Button& start = AddPill(page, "GetStartedButton", "Sun", "onboarding-welcome-button", 620);
  start.Dock(UI::Bottom).At(0, layout.welcome.button);

  auto& view = page.Object().AddComponent<WelcomePageView>();
  view.getStartedButton = start;
  return view;
}

// The card of a question, with its title and the way on.
struct Question {
  UI::Image& card;
  UI::Button& skip;
  UI::Button& next;
};
Question AddQuestion(UI::Parent page, const Layout& layout, const std::string& titleTerm,
                     const std::string& nextName, const std::string& nextTerm) {
  UI::Image& card = UI::AddImage(page, "Card", "UI/Panel").Size(layout.card);
  AddTitle(card, titleTerm)
      .Dock(UI::Top)
      .At(0, -44)
      .Size(layout.card.x - 80, layout.titleHeight)
      .FitFont(72)
      .Color(Ink);
  UI::Button& skip = AddPill(card, "ButtonSkip", "Paper", "onboarding-skip", 360);
  UI::Button& next = AddPill(card, nextName, "Leaf", nextTerm, 520);
  skip.Dock(UI::Bottom).At(-280, 52);
  next.Dock(UI::Bottom).At(190, 52);
  return {card, skip, next};
}

UI::Grid& AddChoices(UI::Parent card, const std::string& name, const Layout::Choices& choices, int count) {
  const int rows = (count + choices.columns - 1) / choices.columns;
  const auto length = [&](int cells) {
    return float(cells) * (choices.size + choices.spacing) - choices.spacing;
  };
  return UI::AddGrid(card, name)
      .Cell({choices.size, choices.size})
      .Spacing({choices.spacing, choices.spacing})
      .Columns(choices.columns)
      .Size(length(choices.columns), length(rows))
      .At(choices.at);
}

YearButton& AddYear(UI::Grid& years, int year) {
  const std::string picture = "Onboarding/Age" + (year < 9 ? std::to_string(year) : "Plus");
  TwoStateButton& button = AddChoice(years, "Year" + std::to_string(year), picture, picture + "Selected");
  auto& view = button.Object().AddComponent<YearButton>();
  view.button = button;
  view.year = year;
  return view;
}

YearsPageView& BuildYearsPage(UI::Parent parent, const Layout& layout) {
  constexpr int OldestYear = 9;
  UI::CanvasGroup& page = AddPage(parent, "YearsPage");
  auto& view = page.Object().AddComponent<YearsPageView>();
  const Question question =
      AddQuestion(page, layout, "onboarding-age-title", "ButtonNext", "onboarding-next");
  if (layout.hasRoomForVexi) AddCharacter(question.card, "VexiLom", {-330, -250}, 0.8f, "clap");
  UI::Grid& years = AddChoices(question.card, "Years", layout.ages, OldestYear);
  for (int year = 1; year <= OldestYear; ++year) view.yearButtons.push_back(AddYear(years, year));
  view.buttonSkip = question.skip;
  view.buttonNext = question.next;
  return view;
}

TopicsButtonView& AddTopic(UI::Grid& topics, const std::string& name) {
  const std::string picture = "Worlds/" + name + "/icon";
  TwoStateButton& button = AddChoice(topics, name, picture, picture);
  UI::AddImage(*button.enabledButton, "Mark", "Onboarding/TopicSelected")
      .Untouchable()
      .Stretch(-topics.cell.x * 0.04f);
  auto& view = button.Object().AddComponent<TopicsButtonView>();
  view.button = button;
  view.topicName = name;
  return view;
}

TopicsPageView& BuildTopicsPage(UI::Parent parent, const Layout& layout) {
  UI::CanvasGroup& page = AddPage(parent, "TopicsPage");
  auto& view = page.Object().AddComponent<TopicsPageView>();
  const Question question =
      AddQuestion(page, layout, "onboarding-topics-title", "ButtonNext", "onboarding-next");
  UI::Grid& topics =
      AddChoices(question.card, "Topics", layout.topics, int(ContentDelivery::WorldNames.size()));
  for (const char* name : ContentDelivery::WorldNames)
    view.topicsButtonViews.push_back(AddTopic(topics, name));
  view.buttonSkip = question.skip;
  view.buttonNext = question.next;
  return view;
}

NotificationPageView& BuildNotificationPage(UI::Parent parent, const Layout& layout) {
  UI::CanvasGroup& page = AddPage(parent, "NotificationPage");
  auto& view = page.Object().AddComponent<NotificationPageView>();
  const Question question = AddQuestion(page, layout, "onboarding-notifications-title", "AllowNotification",
                                        "onboarding-notifications-button");
  UI::Image& bell = UI::AddImage(question.card, "Bell", "Onboarding/Bell").Untouchable().At(0, 10);
  bell.Size(bell.Box().Size() * layout.bellScale);
  bell.Object().AddComponent<PopsUp>().delay = 0.15f;
  view.buttonSkip = question.skip;
  view.allowNotification = question.next;
  return view;
}

}  // namespace

OnboardingView& BuildOnboardingView(SceneObject& object, const OnboardingLayout& layout) {
  UI::Canvas& canvas =
      UI::AddCanvas(object, "Canvas").Reference(layout.scaler.reference, layout.scaler.match);
  AddScenery(canvas, layout.scenery);
  auto& view = object.AddComponent<OnboardingView>();
  view.viewInstances = {canvas};
  view.welcomePageView = BuildWelcomePage(canvas, layout);
  view.yearsPageView = BuildYearsPage(canvas, layout);
  view.topicsPageView = BuildTopicsPage(canvas, layout);
  view.notificationPageView = BuildNotificationPage(canvas, layout);
  return view;
}

}  // namespace App::Onboarding
