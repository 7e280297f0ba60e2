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
constexpr int UsualGap = 36;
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

std::string InPaleColours(const PictureSource& figure) {
  std::string drawing = "<g opacity=\"0.8\">";
  for (const PicturePart& part : figure.parts)
    if (!part.hidden) drawing += Coloured(figure, part);
  return drawing + "</g>";
}

// The figure shines through the paper, and someone has begun to join the dots.
Picture DrawCard(const PictureSource& figure, const Json& page, const Path& scratch) {
  constexpr const char* Colours[] = {"#FF7A59", "#FFC83D", "#7CCB4F", "#4DB6F0", "#8E6BD8"};
  constexpr double Joined = 0.4;  // of the lines
  std::ostringstream line, dots;
  const Json& places = page.at("dots");
  for (std::size_t i = 0; i < places.size(); ++i) {
    const double x = figure.width / 2 + places[i][0].get<double>(),
                 y = figure.height / 2 - places[i][1].get<double>();
    if (double(i) <= Joined * double(places.size())) line << (i == 0 ? "M" : "L") << x << " " << y;
    dots << "<circle cx=\"" << x << "\" cy=\"" << y << "\" r=\"36\" fill=\""
         << Colours[i % std::size(Colours)] << "\" stroke=\"" << Ink << "\" stroke-width=\"12\"/>";
  }
  const std::string card = "<rect width=\"100%\" height=\"100%\" fill=\"#FFF8EC\"/>" + InPaleColours(figure) +
                           "<path fill=\"none\" stroke-linejoin=\"round\" stroke-width=\"22\" stroke=\"" +
                           Ink + "\" d=\"" + line.str() + "\"/>" + dots.str();
  return Render(figure, card, scratch, 1.0 / 3);
}

}  // namespace

void PackDotToDot(const PictureSource& picture, const Path& folder, const Path& sprites) {
  const PictureSource figure = WithoutScenery(picture);
  const Path scratch = folder / "scratch.png";
  PackColoringPage(figure, folder);
  const std::vector<Place> contour =
      TraceContour(JoinedSilhouette(figure, scratch, picture.uses["dots"].value("gap", UsualGap)),
                   static_cast<int>(picture.width));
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
  std::filesystem::create_directories(sprites);
  WritePng(sprites / (picture.name + ".png"), DrawCard(figure, page, scratch));
}
