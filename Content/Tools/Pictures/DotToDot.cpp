#include "Pictures/DotToDot.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "Pictures/ChooseDots.h"
#include "Pictures/ColoringPage.h"
#include "Pictures/Figure.h"
#include "Pictures/Inking.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;
using Path = std::filesystem::path;

constexpr std::size_t UsualCount = 10, FewestDots = 5;
constexpr std::size_t CurveStep = 12;  // points of the contour between two of a curve

Json ConnectionJson(const std::vector<Place>& contour, std::size_t from, std::size_t to,
                    const PictureSource& picture) {
  const std::size_t size = contour.size(), points = (to + size - from) % size;
  const std::size_t parts = std::max<std::size_t>(1, points / CurveStep);
  Json curve = Json::array();
  for (std::size_t i = 0; i <= parts; ++i) {
    const std::size_t at = from + points * i / parts;
    const std::size_t before = i == 0 ? at : at - 1, after = i == parts ? at : at + 1;
    const Place &here = contour[at % size], &a = contour[before % size], &b = contour[after % size];
    const double reach =
        static_cast<double>(points) / static_cast<double>(parts) / 3 / static_cast<double>(after - before);
    const auto round = [](double value) { return std::round(value * 10) / 10 + 0.0; };
    curve.push_back({round(here.x - picture.width / 2), round(picture.height / 2 - here.y),
                     round((b.x - a.x) * reach), round((a.y - b.y) * reach)});
  }
  return curve;
}

// The packed lines, pale, under dots of all colours.
Picture DrawCard(const PictureSource& picture, const Json& page, const Path& folder, const Path& scratch) {
  constexpr const char* Colours[] = {"#FF7A59", "#FFC83D", "#7CCB4F", "#4DB6F0", "#8E6BD8"};
  const double x = picture.width / 2, y = picture.height / 2;
  const Json& lines = page.at("parts").back();
  const Picture drawing = ReadPng(folder / "lines.png");
  std::ostringstream card;
  card << "<rect width=\"100%\" height=\"100%\" fill=\"#FFFFFF\"/><image opacity=\"0.22\" x=\""
       << x + lines.at("x").get<double>() - drawing.width / 2.0 << "\" y=\""
       << y - lines.at("y").get<double>() - drawing.height / 2.0 << "\" width=\"" << drawing.width
       << "\" height=\"" << drawing.height << "\" href=\""
       << std::filesystem::absolute(folder / "lines.png").string() << "\"/>";
  std::size_t number = 0;
  for (const Json& dot : page.at("dots"))
    card << "<circle cx=\"" << x + dot[0].get<double>() << "\" cy=\"" << y - dot[1].get<double>()
         << "\" r=\"36\" fill=\"" << Colours[number++ % std::size(Colours)] << "\" stroke=\"" << Ink
         << "\" stroke-width=\"9\"/>";
  return Render(picture, card.str(), scratch, 1.0 / 3);
}

}  // namespace

void PackDotToDot(const PictureSource& picture, const Path& folder, const Path& sprites) {
  const PictureSource figure = WithoutScenery(picture);
  const Path card = sprites / (picture.name + ".png"), scratch = folder / "scratch.png";
  PackColoringPage(figure, folder, card);
  const std::vector<Place> contour =
      TraceContour(JoinedSilhouette(figure, scratch), static_cast<int>(picture.width));
  const std::size_t count = picture.uses["dots"].value("count", UsualCount);
  if (count < FewestDots) throw std::runtime_error("\"dots\" needs at least 5 of them");
  const std::vector<std::size_t> dots = ChooseDots(contour, count, picture.width, picture.height);
  Json page = Json::parse(ReadText(folder / "page.json"));
  for (std::size_t i = 0; i < dots.size(); ++i) {
    const Json curve = ConnectionJson(contour, dots[i], dots[(i + 1) % dots.size()], picture);
    page["dots"].push_back({curve[0][0], curve[0][1]});
    page["connections"].push_back(curve);
  }
  WriteText(folder / "page.json", page.dump());
  WritePng(card, DrawCard(picture, page, folder, scratch));
}
