#include "Pictures/Character.h"

#include <algorithm>
#include <cmath>
#include <set>
#include <sstream>
#include <stdexcept>

#include "Pictures/Inking.h"
#include "Pictures/Moves.h"
#include "Skeletons/SkeletonFile.h"
#include "Skeletons/Trailing.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr double TracedLine = 22;  // pixels: what the child's line covers
constexpr const char* GuideBand = "#D9F5FF";
constexpr const char* GuideDots = "#4DB6F0";
constexpr double HiddenDepth = 30;  // how far a line goes on below the shape that covers it
constexpr double DefaultIdle = 4, DefaultAction = 2;
constexpr int MostSlots = 49;

// The place of a part in the order of drawing.
struct Step {
  const PicturePart* part;
  std::string number;  // "03_01"
};
using Steps = std::vector<Step>;

std::string TwoDigits(std::size_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

const Step* FindStep(const Steps& steps, const std::string& part) {
  const auto found =
      std::find_if(steps.begin(), steps.end(), [&](const Step& s) { return s.part->name == part; });
  return found == steps.end() ? nullptr : &*found;
}

Steps ReadSteps(const PictureSource& picture) {
  Steps steps;
  std::size_t count = 0;
  for (const std::string text : picture.uses.at("character").at("steps")) {
    std::istringstream names(text);
    std::size_t place = 0;
    ++count;
    for (std::string name; names >> name; ++place) {
      const PicturePart& part = picture.Get(name);
      if (!part.IsShape() || part.scenery)
        throw std::runtime_error("\"" + name + "\" is no shape of the character, so it can't be a step");
      if (FindStep(steps, name)) throw std::runtime_error("\"" + name + "\" is in two steps");
      steps.push_back({&part, TwoDigits(count) + "_" + TwoDigits(place)});
    }
  }
  for (const PicturePart& part : picture.parts)
    if (part.IsShape() && !part.scenery && !FindStep(steps, part.name))
      throw std::runtime_error("\"" + part.name +
                               "\" is in no step: add it to \"steps\", or give it data-scenery");
  return steps;
}

// A line that isn't seen where other shapes cover it, but for a little below their edges: they move.
std::string Uncovered(const PictureSource& picture, const PicturePart& part, std::string drawing) {
  for (std::size_t i = &part - picture.parts.data() + 1; i < picture.parts.size(); ++i) {
    const PicturePart& above = picture.parts[i];
    if (!above.IsShape() || above.scenery) continue;
    const std::string mask = "over-" + part.name + "-" + above.name;
    std::ostringstream masked;
    masked << "<mask id=\"" << mask << "\" maskUnits=\"userSpaceOnUse\" x=\"0\" y=\"0\" width=\""
           << picture.width << "\" height=\"" << picture.height << "\"><rect width=\"" << picture.width
           << "\" height=\"" << picture.height << "\" fill=\"#FFFFFF\"/>" << Filled(above, "#000000")
           << Outlined(above, "#FFFFFF", 2 * HiddenDepth) << "</mask><g mask=\"url(#" << mask << ")\">"
           << drawing << "</g>";
    drawing = masked.str();
  }
  return drawing;
}

// Draws the parts under the names that the game knows, and makes the rig's slots for them.
class PartsSheet {
 public:
  PartsSheet(const PictureSource& picture, const std::filesystem::path& file) : picture_(picture) {
    sheet_.path = file;
  }

  void AddShape(const Step& step, Rig& rig) {
    const PicturePart& part = *step.part;
    RigSlot slot{.name = part.name, .bone = part.name, .shown = "step_" + step.number};
    const std::string guide =
        Outlined(part, GuideBand, TracedLine) + Outlined(part, GuideDots, TracedLine / 4, "1 16");
    Add("step_" + step.number, Uncovered(picture_, part, guide), slot);
    Add("mask_" + step.number, Uncovered(picture_, part, Outlined(part, Ink, TracedLine)), slot);
    Add("back_" + step.number, Filled(part, "#FFFFFF"), slot);
    rig.slots.push_back(slot);
    if (part.details.empty()) return;
    RigSlot details{.name = part.name + "-lines", .bone = part.name};
    AddStatic(step, Details(part), details);
    rig.slots.push_back(details);
  }

  void AddMarks(const Step& step, const PicturePart& marks, Rig& rig) {
    if (marks.hidden) {
      const auto slot = std::find_if(rig.slots.begin(), rig.slots.end(),
                                     [&](const RigSlot& s) { return s.name == marks.HiddenBehind(); });
      return Add(marks.name, Details(marks), *slot);
    }
    RigSlot slot{.name = marks.name, .bone = marks.name};
    AddStatic(step, Details(marks), slot);
    rig.slots.push_back(slot);
  }

  void Write() const {
    std::ostringstream svg;
    svg << "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" << picture_.width << "\" height=\""
        << picture_.height << "\">" << drawings_ << "</svg>";
    WriteText(sheet_.path, svg.str());
  }

 private:
  void AddStatic(const Step& step, const std::string& drawing, RigSlot& slot) {
    slot.shown = "static_" + step.number.substr(0, 3) + TwoDigits(statics_++);
    Add(slot.shown, drawing, slot);
  }

  void Add(const std::string& name, const std::string& drawing, RigSlot& slot) {
    drawings_ += "<g id=\"" + name + "\">" + drawing + "</g>\n";
    slot.parts.push_back({.name = name, .element = name, .picture = sheet_.path});
  }

  const PictureSource& picture_;
  SvgFile sheet_;
  std::string drawings_;
  std::size_t statics_ = 0;
};

struct Area {
  double left = 1e9, top = 1e9, right = -1e9, bottom = -1e9;

  void Add(const Area& other) {
    left = std::min(left, other.left), top = std::min(top, other.top);
    right = std::max(right, other.right), bottom = std::max(bottom, other.bottom);
  }
};

Area AreaOf(const Drawn& drawn) {
  const double x = drawn.picture.width / 2.0, y = drawn.picture.height / 2.0;
  return {drawn.centreX - x, drawn.centreY - y, drawn.centreX + x, drawn.centreY + y};
}

// All on the area of the largest: paint and fill are put together there without a shift.
Area GiveOneSize(const RigSlot& slot, Regions& regions) {
  Area area;
  for (const RigPart& part : slot.parts) area.Add(AreaOf(regions.at(RegionKey(part)).drawn));
  const int width = static_cast<int>(std::lround(area.right - area.left));
  const int height = static_cast<int>(std::lround(area.bottom - area.top));
  for (const RigPart& part : slot.parts) {
    Drawn& drawn = regions.at(RegionKey(part)).drawn;
    const Area own = AreaOf(drawn);
    Picture wider(width, height);
    wider.Paste(drawn.picture, static_cast<int>(std::lround(own.left - area.left)),
                static_cast<int>(std::lround(own.top - area.top)));
    SpreadColourPastEdges(wider);
    drawn.picture = wider;
    drawn.centreX = (area.left + area.right) / 2;
    drawn.centreY = (area.top + area.bottom) / 2;
  }
  return area;
}

// Each part has a bone of its name, that turns around the part's middle unless the picture says otherwise.
// All hang on "all", which stands on the ground.
Json BonesOf(const PictureSource& picture, const std::map<std::string, Area>& areas) {
  Area whole;
  for (const auto& [name, area] : areas) whole.Add(area);
  Json bones = {{"all", {{"at", {(whole.left + whole.right) / 2, whole.bottom}}}}};
  const Json own = picture.uses["character"].value("bones", Json::object());
  for (const auto& [name, area] : areas) {
    const PicturePart* part = picture.Find(name);
    bones[name] = {{"parent", part && !part->IsShape() ? part->on : "all"},
                   {"at", {(area.left + area.right) / 2, (area.top + area.bottom) / 2}}};
  }
  for (const auto& [name, bone] : own.items()) {
    if (!bones.contains(name)) bones[name] = {{"parent", "all"}};
    bones[name].update(bone);
  }
  return bones;
}

// Parents first.
Json Ordered(const Json& bones) {
  Json ordered = Json::object();
  while (ordered.size() < bones.size()) {
    const std::size_t before = ordered.size();
    for (const auto& [name, bone] : bones.items()) {
      const std::string parent = bone.value("parent", "root");
      if (parent == "root" || ordered.contains(parent)) ordered[name] = bone;
    }
    if (ordered.size() == before)
      throw std::runtime_error("a bone hangs on one that doesn't exist, or on itself");
  }
  return ordered;
}

// Authors call marks by their name, on the atlas they are numbered.
std::string WithAtlasNames(std::string keys, const RigSlot& slot) {
  keys += ' ';
  const std::string usual = ":" + slot.name + " ";
  for (std::size_t at = keys.find(usual); at != std::string::npos; at = keys.find(usual, at))
    keys.replace(at, usual.size(), ":" + slot.shown + " ");
  return keys;
}

void ReadMoves(const PictureSource& picture, const std::string& animation, double length, Rig& rig) try {
  const Json& written = picture.uses["character"].at(animation);
  length = written.value("length", length);
  Json tracks = TracksOf(written.value("moves", std::vector<std::string>()), length);
  for (const auto& [track, keys] : written.items())
    if (track != "moves") tracks[track] = keys;
  tracks["length"] = length;
  for (auto& [track, keys] : tracks.items()) {
    if (!track.ends_with(".show")) continue;
    const std::string name = track.substr(0, track.size() - 5);
    if (picture.Get(name).IsShape())
      throw std::runtime_error("\"" + track +
                               "\" would hide what the child has drawn: only marks can take turns");
    keys = WithAtlasNames(keys, *rig.FindSlot(name));
  }
  ReadAnimation(tracks, rig, animation);
} catch (const std::exception& error) {
  throw std::runtime_error("in \"" + animation + "\": " + error.what());
}

}  // namespace

Character MakeCharacter(const PictureSource& picture, const std::filesystem::path& scratch) {
  Character character;
  Rig& rig = character.rig;
  const Steps steps = ReadSteps(picture);
  const std::filesystem::path drawings = scratch.string() + ".parts.svg";
  PartsSheet sheet(picture, drawings);
  for (const PicturePart& part : picture.parts) {
    if (part.scenery) continue;
    if (part.IsShape())
      sheet.AddShape(*FindStep(steps, part.name), rig);
    else if (const Step* step = FindStep(steps, part.on))
      sheet.AddMarks(*step, part, rig);
  }
  if (rig.slots.size() > MostSlots)
    throw std::runtime_error("the character has more than " + std::to_string(MostSlots) +
                             " parts: put some together");
  sheet.Write();
  character.regions = DrawParts(rig, scratch);
  std::filesystem::remove(drawings);
  std::filesystem::remove(scratch);
  std::map<std::string, Area> areas;
  for (const RigSlot& slot : rig.slots) {
    const bool isShape = slot.parts.front().name.starts_with("step_");
    const Area area = isShape ? GiveOneSize(slot, character.regions)
                              : AreaOf(character.regions.at(RegionKey(slot.parts.front())).drawn);
    if (slot.bone == slot.name) areas[slot.name] = area;
  }
  rig.originX = picture.width / 2, rig.originY = picture.height / 2;
  rig.width = picture.width, rig.height = picture.height;
  ReadBones(Ordered(BonesOf(picture, areas)), rig);
  ReadMoves(picture, "idle", DefaultIdle, rig);
  ReadMoves(picture, "action", DefaultAction, rig);
  return character;
}

void PackCharacter(const PictureSource& picture, const std::filesystem::path& base) {
  Character character = MakeCharacter(picture, base.string() + ".scratch.png");
  WriteAtlas(character.regions, base);
  Json json = SkeletonJson(character.rig, character.regions);
  AddTrailing(json, character.rig);
  WriteText(base.string() + ".json", json.dump());
}
