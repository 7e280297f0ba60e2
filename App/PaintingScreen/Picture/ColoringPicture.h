#pragma once
#include <string>
#include <vector>

#include "App/PaintingScreen/Picture/PictureLayer.h"
#include "Async/Task.h"
#include "Scene/SceneObject.h"

namespace App::PaintingScreen {

// A page to colour. Below its object each closed region is a layer of its own, which isn't seen but can
// be touched; the child's paint is over the page, and the lines are over the paint.
class ColoringPicture : public Component {
 public:
  static constexpr const char* BackgroundMaskName = "image-background";
  static constexpr Vec2 PageSize{14.4f, 10.8f};  // units
  static constexpr int PaintOrder = 100, LinesOrder = 200;

  // Loads all parts that the page in its TemplateData lists.
  Task<> LoadLayersAsync(CancellationToken token);

 private:
  struct Part {
    std::string name;
    float x = 0, y = 0;  // of its middle, in pixels from the page's
    void Describe(auto& member) { member("name", name), member("x", x), member("y", y); }
  };
  struct Page {
    std::vector<Part> parts;  // from the back to the front
    void Describe(auto& member) { member("parts", parts); }
  };
  void AddLayer(const Part& part, const PictureLayer& layer, int order);
};

// The template "ColoringPicture", whose data is a page: {"ColoringPicture", "Coloring/Cat/page"}.
void DefineColoringPicture();

}  // namespace App::PaintingScreen
