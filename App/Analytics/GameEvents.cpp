// What AnalyticsSender tells of the games.
#include "App/Analytics/AnalyticsExtensions.h"
#include "App/Analytics/AnalyticsSender.h"
#include "App/ContentDelivery/TextHash.h"
#include "Core/Time.h"
#include "Storage/Preferences.h"

namespace App::Analytics {
namespace {

using Engine::Preferences;

constexpr const char *ImagesStarted = "key_unique_images_count_started",
                     *ImagesFinished = "key_unique_images_count_finished",
                     *StarsImagesStarted = "key_unique_stars_images_count_started",
                     *StarsImagesFinished = "key_unique_stars_images_count_finished";

std::string Count(const char* key) { return std::to_string(Preferences::Current().GetInt(key)); }

}  // namespace

void AnalyticsSender::SendStart(const std::string& game, const std::string& image) {
  SendEvent("ds_start_game_" + game, {{"image", image}});
}

void AnalyticsSender::SendStop(const std::string& game, const std::string& image) {
  const auto entered = TryGetEnterTime("game_" + game);
  if (!entered) return;
  const std::string duration = GetAnalyticsRoundTime(Engine::Time::RealNow() - *entered);
  SendEvent("ds_stop_game_" + game, {{"image", image}, {"duration", duration}});
}

void AnalyticsSender::SendDeleteCanvasesFreeDrawingMenu(int deleted, int remaining) {
  SendEvent("ds_free_drawing_image_deleted",
            {{"image_deleted", std::to_string(deleted)}, {"image_left", std::to_string(remaining)}});
}

// The menu's last category, "x8", is reported as free: on its pictures the child may change the mirrors.
void AnalyticsSender::SendChangeCategoryMandalaMenu(const std::string& category) {
  SendEvent("ds_mandala_change_category",
            {{"category", GetMandalaCategoryName(category == "x8" ? "Free" : category)}});
}

void AnalyticsSender::SendChangeCategoryMandalaGame(const std::string& category) {
  SendEvent("ds_mandala_game_change_category", {{"category", GetMandalaCategoryName(category)}});
}

void AnalyticsSender::SendProgressEvent_origin(const std::vector<ContentDelivery::World>& worlds) {
  std::size_t total = 0;
  for (const ContentDelivery::World& world : worlds) total += world.characters.size();
  SendEvent("ds_progress_origin", {{"image_finished", Count(ImagesFinished)},
                                   {"image_opened", Count(ImagesStarted)},
                                   {"total_images", std::to_string(total)}});
}

void AnalyticsSender::SendProgressEvent_freeDrawing(int imagesCreated) {
  SendEvent("ds_progress_free_drawing", {{"total_free_drawing_images", std::to_string(imagesCreated)}});
}

void AnalyticsSender::SendProgressEvent_mandala(int free, int x2, int x4, int x6) {
  SendEvent("ds_progress_mandala", {{"mandala_image_0_finished", std::to_string(free)},
                                    {"mandala_image_2_finished", std::to_string(x2)},
                                    {"mandala_image_4_finished", std::to_string(x4)},
                                    {"mandala_image_6_finished", std::to_string(x6)}});
}

void AnalyticsSender::SendProgressEvent_starsDrawing(int totalImages) {
  SendEvent("ds_progress_stars_drawing", {{"image_finished", Count(StarsImagesFinished)},
                                          {"image_opened", Count(StarsImagesStarted)},
                                          {"total_images", std::to_string(totalImages)}});
}

void AnalyticsSender::TryIncrementUniqueImages(const std::string& imageName, const std::string& prefix,
                                               const std::string& countKey) {
  Preferences& preferences = Preferences::Current();
  const std::string marker = prefix + std::to_string(ContentDelivery::texthash(imageName));
  if (preferences.GetInt(marker) != 0) return;
  preferences.SetInt(marker, 1);
  preferences.Increase(countKey);
}

void AnalyticsSender::TryIncrementUniqueImagesStarted(const std::string& imageName) {
  TryIncrementUniqueImages(imageName, "key_image_started_", ImagesStarted);
}

void AnalyticsSender::TryIncrementUniqueImagesFinished(const std::string& imageName) {
  TryIncrementUniqueImages(imageName, "key_image_finished_", ImagesFinished);
}

}  // namespace App::Analytics
