// DrawGlyph <World/Strokes.txt> <Name> <output folder>
// Gives a letter or digit a face, arms, legs and a friend who joins in: writes <Name>.svg and
// <Name>-friend.svg with their .json, as somebody would draw them by hand. A letter's friend is the small
// letter, a digit's are chicks to count.
#include <algorithm>
#include <cstdio>
#include <nlohmann/json.hpp>
#include <sstream>
#include <stdexcept>

#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;
using Path = std::filesystem::path;

constexpr int StrokeWidth = 130;
constexpr int FootLine = 935;
constexpr const char* Colours[] = {"#FF7A59", "#4DB6F0", "#FFC83D", "#8E6BD8",
                                   "#7CCB4F", "#EF5B8C", "#2BBFA4"};
constexpr const char* Mouths[] = {
    "<path d=\"M-24 0C-16 22 16 22 24 0\"/>",
    "<path fill=\"#6E2340\" d=\"M-24 -2H24C22 34 -22 34 -24 -2Z\"/>",
    "<path d=\"M-26 4C-20 20 0 20 0 2C0 20 20 20 26 4\"/>",
    "<ellipse fill=\"#6E2340\" rx=\"11\" ry=\"13\" cy=\"8\"/>",
};
constexpr const char* Actions[][3] = {
    {"hop all", "hop all at 1", "wave hand-right by 60 at 0.3"},
    {"twirl all times 2 for 1.2", "squash all at 1.2", "wave hand-left by -60 at 0.5"},
    {"wag all by 10 for 1.2", "hop all at 1.2", "wag hand-left hand-right by 30 for 1.8"},
    {"grow all by 16", "shake all by 20 at 0.9", "wave hand-right by 60 at 0.6"},
};

struct Glyph {
  std::string name, face;
  std::vector<std::string> feet, hands, strokes;
  int number = 0;  // its line in the table
};

std::vector<std::string> Split(const std::string& text, char at) {
  std::vector<std::string> parts;
  std::istringstream stream(text);
  for (std::string part; std::getline(stream, part, at);) {
    const std::size_t from = part.find_first_not_of(' ');
    if (from != std::string::npos) parts.push_back(part.substr(from, part.find_last_not_of(' ') + 1 - from));
  }
  return parts;
}

Glyph ReadGlyph(const Path& table, const std::string& name) {
  int number = 0;
  for (const std::string& line : Split(ReadText(table), '\n')) {
    const std::vector<std::string> cells = Split(line, '|');
    if (line[0] == '#') continue;
    ++number;
    if (cells.front() != name) continue;
    if (cells.size() < 5)
      throw std::runtime_error("the line of " + name + " needs a name, face, feet, hands and strokes");
    return {name,
            cells[1],
            Split(cells[2], ' '),
            cells[3] == "-" ? std::vector<std::string>() : Split(cells[3], ' '),
            {cells.begin() + 4, cells.end()},
            number};
  }
  throw std::runtime_error("there is no line for " + name);
}

class Drawing {
 public:
  void Add(const std::string& element) { text_ += "  " + element + "\n"; }

  void AddFace(const std::string& place, int style) {
    const std::string group = "data-on=\"stroke-1\" transform=\"translate(" + place + ")\"";
    Add("<g id=\"eyes\" " + group +
        "><circle cx=\"-40\" cy=\"-18\" r=\"36\" fill=\"#FFFFFF\"/><circle cx=\"40\" cy=\"-18\" r=\"36\" "
        "fill=\"#FFFFFF\"/>"
        "<g stroke=\"none\"><circle cx=\"-34\" cy=\"-14\" r=\"21\" fill=\"#2C1E40\"/><circle cx=\"34\" "
        "cy=\"-14\" r=\"21\" fill=\"#2C1E40\"/>"
        "<circle cx=\"-41\" cy=\"-22\" r=\"8\" fill=\"#FFFFFF\"/><circle cx=\"27\" cy=\"-22\" r=\"8\" "
        "fill=\"#FFFFFF\"/></g></g>");
    Add("<path id=\"eyes-closed\" display=\"none\" stroke-width=\"11\" " + group +
        " d=\"M-70 -18C-58 4 -22 4 -10 -18M10 -18C22 4 58 4 70 -18\"/>");
    Add("<g id=\"mouth\" data-on=\"stroke-1\" transform=\"translate(" + place + ") translate(0 40)\">" +
        Mouths[style % 4] + "</g>");
  }

  void AddFoot(const std::string& name, const std::string& x, int side) {
    Add("<g id=\"" + name + "\" data-on=\"stroke-1\" transform=\"translate(" + x + " " +
        std::to_string(FootLine) + ") scale(" + std::to_string(side) +
        " 1)\"><path stroke-width=\"16\" d=\"M0 -100V0\"/><path fill=\"#6B5685\" d=\"M-24 18C-24 -12 -8 -20 "
        "14 -16C44 -10 66 0 66 18Z\"/></g>");
  }

  void AddHand(const std::string& name, const std::string& place, int side) {
    Add("<g id=\"" + name + "\" data-on=\"stroke-1\" transform=\"translate(" + place + ") scale(" +
        std::to_string(side) +
        " 1)\"><path stroke-width=\"16\" d=\"M0 0C60 50 110 40 140 -10\"/><circle cx=\"146\" cy=\"-26\" "
        "r=\"27\" fill=\"#FFF8EC\"/></g>");
  }

  void Write(const Path& file, const Json& uses) const {
    WriteText(
        file.string() + ".svg",
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"1440\" height=\"1080\">\n" + text_ + "</svg>\n");
    WriteText(file.string() + ".json", uses.dump(2));
  }

 private:
  std::string text_;
};

void AddStrokes(const Glyph& glyph, const std::string& colour, Drawing& drawing) {
  for (std::size_t i = 0; i < glyph.strokes.size(); ++i)
    drawing.Add("<path id=\"stroke-" + std::to_string(i + 1) + "\" data-stroke=\"" +
                std::to_string(StrokeWidth) + "\" stroke=\"" + colour + "\" d=\"" + glyph.strokes[i] +
                "\"/>");
}

Drawing DrawCharacter(const Glyph& glyph, int style) {
  Drawing drawing;
  for (std::size_t i = 0; i < glyph.feet.size(); ++i)
    drawing.AddFoot(i ? "foot-right" : "foot-left", glyph.feet[i], i ? 1 : -1);
  AddStrokes(glyph, Colours[style % 7], drawing);
  for (std::size_t i = 0; i < glyph.hands.size(); ++i)
    drawing.AddHand(i ? "hand-right" : "hand-left", glyph.hands[i], i ? 1 : -1);
  drawing.AddFace(glyph.face, style);
  return drawing;
}

// Hands and feet turn where they hang on.
Json BonesOf(const Glyph& glyph) {
  Json bones = {{"anchor-point", {{"parent", "root"}, {"at", {1010, 540}}}}};
  for (std::size_t i = 0; i < glyph.hands.size(); ++i) {
    const std::size_t comma = glyph.hands[i].find(',');
    bones[i ? "hand-right" : "hand-left"] = {
        {"at", {std::stoi(glyph.hands[i]), std::stoi(glyph.hands[i].substr(comma + 1))}}};
  }
  return bones;
}

void WriteCharacter(const Glyph& glyph, const Path& folder) {
  Json steps = Json::array();
  for (std::size_t i = 0; i < glyph.strokes.size(); ++i) steps.push_back("stroke-" + std::to_string(i + 1));
  const auto& action = Actions[glyph.number % 4];
  const Json uses = {{"character",
                      {{"steps", steps},
                       {"friend", glyph.name + "-friend"},
                       {"bones", BonesOf(glyph)},
                       {"idle",
                        {{"moves",
                          {"sway all by 2", "wag hand-left by 8 times 2", "wag hand-right by -8 times 2",
                           "blink eyes at 1.2", "blink eyes at 3"}}}},
                       {"action", {{"moves", action}}}}}};
  DrawCharacter(glyph, glyph.number).Write(folder / glyph.name, uses);
}

void WriteSmallLetter(const Path& table, const Glyph& glyph, const Path& folder) {
  const std::string name(1, static_cast<char>(std::tolower(glyph.name[0])));
  const Json uses = {{"character",
                      {{"idle", {{"moves", {"breathe all", "blink eyes at 0.8", "blink eyes at 2.6"}}}},
                       {"action", {{"moves", {"hop all by 160", "hop all at 0.9 by 90"}}}}}}};
  DrawCharacter(ReadGlyph(table, name), glyph.number + 3).Write(folder / (glyph.name + "-friend"), uses);
}

std::string Chick(int number, int x, int y) {
  return "<g id=\"chick-" + std::to_string(number) + "\" transform=\"translate(" + std::to_string(x) + " " +
         std::to_string(y) +
         ")\"><circle r=\"66\" fill=\"#FFC83D\"/><path d=\"M-8 -66C-16 -92 0 -100 8 -92M-22 64V84M22 "
         "64V84\"/>"
         "<path fill=\"#FF7A59\" d=\"M-16 2H16L0 22Z\"/><g stroke=\"none\" fill=\"#2C1E40\"><circle "
         "cx=\"-26\" cy=\"-12\" r=\"11\"/><circle cx=\"26\" cy=\"-12\" r=\"11\"/></g>"
         "<g stroke=\"none\" fill=\"#FFFFFF\"><circle cx=\"-29\" cy=\"-16\" r=\"4\"/><circle cx=\"23\" "
         "cy=\"-16\" r=\"4\"/></g></g>";
}

// Nobody comes to zero: an empty nest, which is just as funny.
constexpr const char* Nest =
    "<g id=\"nest\"><path fill=\"#C98B54\" d=\"M500 560C560 600 880 600 940 560C940 700 860 760 720 760C580 "
    "760 500 700 500 560Z\"/>"
    "<path d=\"M560 630L660 700M640 620L760 710M800 620L700 720M880 630L790 700\"/></g>";

void WriteChicks(const Glyph& glyph, const Path& folder) {
  constexpr int InRow = 3, Distance = 165;
  const int count = std::stoi(glyph.name), rows = (count + InRow - 1) / InRow;
  Drawing drawing;
  std::vector<std::string> action, idle;
  for (int i = 0; i < count; ++i) {
    const int row = i / InRow, inRow = std::min(InRow, count - row * InRow);
    drawing.Add(Chick(i + 1, 720 + (2 * (i % InRow) - inRow + 1) * Distance / 2,
                      560 + (2 * row - rows + 1) * Distance / 2));
    const std::string chick = " chick-" + std::to_string(i + 1);
    idle.push_back((i % 2 ? "sway" : "bob") + chick);
    action.push_back("hop" + chick + " by 70 for 0.5 at " + std::to_string(0.15 * i));
  }
  if (count == 0) drawing.Add(Nest), idle = {"sway nest"}, action = {"shake nest", "squash nest at 0.6"};
  drawing.Write(folder / (glyph.name + "-friend"),
                {{"character", {{"idle", {{"moves", idle}}}, {"action", {{"moves", action}}}}}});
}

}  // namespace

int main(int count, char** arguments) try {
  if (count != 4) {
    std::fprintf(stderr, "usage: DrawGlyph <World/Strokes.txt> <Name> <output folder>\n");
    return 2;
  }
  const Path table = arguments[1], folder = arguments[3];
  const Glyph glyph = ReadGlyph(table, arguments[2]);
  std::filesystem::create_directories(folder);
  WriteCharacter(glyph, folder);
  if (std::isdigit(static_cast<unsigned char>(glyph.name[0])))
    WriteChicks(glyph, folder);
  else
    WriteSmallLetter(table, glyph, folder);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
  return 1;
}
