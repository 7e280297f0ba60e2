#include "Pictures/Inking.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <sstream>

#include "RenderSvg.h"

namespace {

constexpr double Shade = 0.16;      // share of ink in the shaded colour
constexpr double ShadeWidth = 16;   // pixels
constexpr int DarkestColour = 110;  // a darker fill counts as ink

std::string Framed(const PicturePart& part, const std::string& drawing) {
  std::string closed = part.frame + drawing;
  for (std::size_t at = part.frame.find("<g"); at != std::string::npos; at = part.frame.find("<g", at + 1))
    closed += "</g>";
  return closed;
}

std::array<int, 3> ChannelsOf(const std::string& colour) {
  const unsigned value = std::stoul(colour.substr(1), nullptr, 16);
  return {static_cast<int>(value >> 16 & 255), static_cast<int>(value >> 8 & 255),
          static_cast<int>(value & 255)};
}

std::string Shaded(const std::string& colour) {
  const auto light = ChannelsOf(colour), ink = ChannelsOf(Ink);
  auto mix = [&](int i) { return static_cast<int>(light[i] * (1 - Shade) + ink[i] * Shade); };
  char text[8];
  std::snprintf(text, sizeof text, "#%02X%02X%02X", mix(0), mix(1), mix(2));
  return text;
}

// Dark fills become ink, white stays, any other colour is left to the child.
std::string InkOf(const std::string& fill) {
  if (fill == "#FFFFFF") return fill;
  const auto [red, green, blue] = ChannelsOf(fill);
  return (red * 3 + green * 6 + blue) / 10 < DarkestColour ? Ink : "none";
}

std::string InkOnly(std::string details) {
  for (const char* attribute : {" fill=\"#", " stroke=\"#"}) {
    const std::string begin = attribute;
    for (std::size_t at = details.find(begin); at != std::string::npos; at = details.find(begin, at + 1)) {
      const std::size_t from = at + begin.size() - 1;
      details.replace(from, 7, begin[1] == 'f' ? InkOf(details.substr(from, 7)) : Ink);
    }
  }
  return details;
}

std::string Line(const std::string& colour, double width) {
  std::ostringstream line;
  line << "<g fill=\"none\" stroke=\"" << colour << "\" stroke-width=\"" << width
       << "\" stroke-linecap=\"round\" stroke-linejoin=\"round\">";
  return line.str();
}

// Strokes of a letter have one outline, so the first of them draws all.
std::string Written(const PictureSource& picture, const PicturePart& first) {
  std::string edges, strokes;
  for (const PicturePart& part : picture.parts) {
    if (part.stroke <= 0) continue;
    if (edges.empty() && &part != &first) return "";
    PicturePart edge = part;
    edge.stroke += 2 * PageLine;
    edges += Filled(edge, Ink);
    strokes += Filled(part, part.colour);
  }
  return edges + strokes;
}

}  // namespace

std::string Filled(const PicturePart& part, const std::string& colour) {
  if (part.stroke > 0) return Framed(part, Line(colour, part.stroke) + part.shape + "</g>");
  return Framed(part, "<g stroke=\"none\" fill=\"" + colour + "\">" + part.shape + "</g>");
}

std::string Outlined(const PicturePart& part, const std::string& colour, double width,
                     const std::string& dashes) {
  const std::string dashed = dashes.empty() ? "<g>" : "<g stroke-dasharray=\"" + dashes + "\">";
  return Framed(part, Line(colour, width) + dashed + part.shape + "</g></g>");
}

std::string Details(const PicturePart& part, bool inkOnly) {
  if (part.details.empty()) return "";
  const std::string drawing = Framed(part, part.details);
  return Line(Ink, PageLine) + (inkOnly ? InkOnly(drawing) : drawing) + "</g>";
}

std::string Coloured(const PictureSource& picture, const PicturePart& part) {
  if (!part.IsShape()) return Details(part);
  if (part.stroke > 0) return Written(picture, part);
  const std::string clip = "inside-" + part.name;
  std::ostringstream fill;
  fill << "<clipPath id=\"" << clip << "\">" << part.shape
       << "</clipPath><g stroke=\"none\" clip-path=\"url(#" << clip << ")\"><g fill=\"" << Shaded(part.colour)
       << "\">" << part.shape << "</g><g fill=\"" << part.colour << "\" transform=\"translate(" << -ShadeWidth
       << " " << -ShadeWidth << ")\">" << part.shape << "</g></g>";
  return Framed(part, fill.str()) + Outlined(part, Ink, PageLine) + Details(part);
}

Picture Render(const PictureSource& picture, const std::string& drawing, double scale,
               const std::filesystem::path& folder) {
  std::ostringstream svg;
  svg << "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" << picture.width * scale << "\" height=\""
      << picture.height * scale << "\" viewBox=\"0 0 " << picture.width << " " << picture.height << "\">"
      << drawing << "</svg>";
  return RenderSvg(svg.str(), folder);
}

Picture LinesOf(const Picture& onWhite, const Picture& onBlack) {
  constexpr int Faint = 32;  // too little to tell a colour
  const std::array<int, 3> ink = ChannelsOf(Ink);
  Picture lines = onBlack;
  for (std::size_t i = 0; i < lines.pixels.size(); ++i) {
    Picture::Pixel& pixel = lines.pixels[i];
    const int cover = 255 - (onWhite.pixels[i][1] - pixel[1]);
    if (cover == 255) continue;
    for (std::size_t channel = 0; channel < ink.size(); ++channel)
      pixel[channel] = static_cast<std::uint8_t>(cover < Faint ? ink[channel]
                                                               : std::min(255, pixel[channel] * 255 / cover));
    pixel[3] = static_cast<std::uint8_t>(cover);
  }
  return lines;
}

Picture DrawIcon(const PictureSource& picture, double scale) {
  std::string drawing;
  for (const PicturePart& part : picture.parts)
    if (!part.hidden) drawing += Coloured(picture, part);
  Picture icon = Render(picture, drawing, scale);
  SpreadColourPastEdges(icon);
  return icon;
}
