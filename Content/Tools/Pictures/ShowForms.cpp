#include "Pictures/ShowForms.h"

#include <functional>
#include <sstream>

#include "Pictures/ColorByNumber.h"
#include "Pictures/DotToDot.h"
#include "Pictures/Figure.h"
#include "Pictures/Inking.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;
using Path = std::filesystem::path;

constexpr int Columns = 3;

std::string Text(double x, double y, const std::string& text) {
  std::ostringstream element;
  element << "<text x=\"" << x << "\" y=\"" << y + 14
          << "\" font-size=\"40\" font-family=\"Quicksand\" font-weight=\"bold\" "
          << "text-anchor=\"middle\" fill=\"" << Ink << "\">" << text << "</text>";
  return element.str();
}

// A packed PNG at its place.
std::string Layer(const Json& layer, const Path& folder, double middleX, double middleY) {
  const Path file = folder / (layer.at("name").get<std::string>() + ".png");
  const Picture picture = ReadPng(file);
  std::ostringstream element;
  element << "<image x=\"" << middleX + layer.at("x").get<double>() - picture.width / 2.0 << "\" y=\""
          << middleY - layer.at("y").get<double>() - picture.height / 2.0 << "\" width=\"" << picture.width
          << "\" height=\"" << picture.height << "\" href=\"" << file.filename().string() << "\"/>";
  return element.str();
}

std::string Numbers(const PictureSource& picture, const Path& folder) {
  PackColorByNumber(picture, folder, folder / "sprites");
  const Json packed = Json::parse(ReadText(folder / "picture.json"));
  const double x = picture.width / 2, y = picture.height / 2;
  std::string drawing = Layer(packed.at("lines"), folder, x, y);
  for (const Json& state : packed.at("states"))
    for (const Json& region : state.at("regions"))
      for (const Json& label : region.at("labels"))
        drawing += Text(x + label[0].get<double>(), y - label[1].get<double>(),
                        std::to_string(region.at("color").get<int>() + 1));
  return drawing;
}

std::string Dots(const PictureSource& picture, const Path& folder) {
  PackDotToDot(picture, folder, folder / "sprites");
  const Json packed = Json::parse(ReadText(folder / "page.json"));
  std::string drawing = Layer(packed.at("parts").back(), folder, picture.width / 2, picture.height / 2);
  int number = 0;
  for (const Json& dot : packed.at("dots")) {
    const double x = picture.width / 2 + dot[0].get<double>(), y = picture.height / 2 - dot[1].get<double>();
    std::ostringstream circle;
    circle << "<circle cx=\"" << x << "\" cy=\"" << y << "\" r=\"34\" fill=\"#FFC83D\"/>";
    drawing += circle.str() + Text(x, y, std::to_string(++number));
  }
  return drawing;
}

std::string Stars(const PictureSource& picture, const Path&) {
  std::string drawing = "<rect width=\"100%\" height=\"100%\" fill=\"#1B2348\"/>";
  for (const PicturePart& part : WithoutScenery(picture).parts)
    if (part.IsShape()) drawing += Filled(part, "#2E3A6E") + Outlined(part, "#FFC83D", 16, "1 40");
  return drawing;
}

}  // namespace

Picture ShowOtherForms(const PictureSource& picture, const Path& scratch) {
  const std::pair<const char*, std::function<std::string(const PictureSource&, const Path&)>> forms[] = {
      {"numbers", Numbers}, {"dots", Dots}, {"stars", Stars}};
  Picture row;
  int x = 0;
  for (const auto& [use, draw] : forms) {
    if (!picture.uses.contains(use)) continue;
    const std::string paper = "<rect width=\"100%\" height=\"100%\" fill=\"#FFFFFF\"/>";
    const Picture shown = Render(picture, paper + draw(picture, scratch), 1.0 / Columns, scratch);
    if (x == 0) row = Picture(shown.width * Columns, shown.height);
    row.Paste(shown, x, 0);
    x += shown.width;
  }
  std::filesystem::remove_all(scratch);
  return row;
}
