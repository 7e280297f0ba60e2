#include "Svg.h"

#include <fstream>
#include <sstream>
#include <stdexcept>

namespace {

// The end of the tag that starts at `from`, past its '>'; a '>' inside quotes doesn't count.
std::size_t TagEnd(const std::string& text, std::size_t from) {
  char quote = 0;
  for (std::size_t i = from; i < text.size(); ++i) {
    if (quote) {
      if (text[i] == quote) quote = 0;
    } else if (text[i] == '"' || text[i] == '\'') {
      quote = text[i];
    } else if (text[i] == '>') {
      return i + 1;
    }
  }
  throw std::runtime_error("a tag is never closed");
}

bool StartsWith(const std::string& text, std::size_t at, const char* what) {
  return text.compare(at, std::char_traits<char>::length(what), what) == 0;
}

std::size_t PastComment(const std::string& text, std::size_t at) {
  const std::size_t end = text.find("-->", at);
  if (end == std::string::npos) throw std::runtime_error("a comment is never closed");
  return end + 3;
}

SvgElement ParseTag(const std::string& tag) {
  SvgElement element;
  std::size_t at = tag.find_first_of(" \t\r\n/>", 1);
  element.tag = tag.substr(1, at - 1);
  while (true) {
    at = tag.find_first_not_of(" \t\r\n/>", at);
    if (at == std::string::npos) return element;
    const std::size_t equals = tag.find('=', at);
    const std::size_t open = tag.find_first_of("\"'", at);
    if (equals == std::string::npos || open == std::string::npos) return element;
    const std::size_t close = tag.find(tag[open], open + 1);
    const std::string name = tag.substr(at, tag.find_last_not_of(" \t\r\n", equals - 1) + 1 - at);
    element.attributes[name] = tag.substr(open + 1, close - open - 1);
    at = close + 1;
  }
}

void ReadElements(const std::string& text, SvgFile& svg) {
  int depth = 0;
  std::size_t start = 0;
  for (std::size_t at = text.find('<'); at != std::string::npos; at = text.find('<', at)) {
    if (StartsWith(text, at, "<!--")) {
      at = PastComment(text, at);
      continue;
    }
    const std::size_t end = TagEnd(text, at);
    const bool declaration = text[at + 1] == '?' || text[at + 1] == '!';
    const bool closes = text[at + 1] == '/';
    const bool whole = text[end - 2] == '/';
    if (!declaration) {
      if (!closes && depth == 0) svg.root = ParseTag(text.substr(at, end - at));
      if (!closes && depth == 1) {
        svg.elements.push_back(ParseTag(text.substr(at, end - at)));
        start = at;
      }
      if (closes) --depth;
      if (!closes && !whole) ++depth;
      if (depth == 1 && (closes || whole)) svg.elements.back().text = text.substr(start, end - start);
    }
    at = end;
  }
  if (depth != 0) throw std::runtime_error("an element is never closed, or closed twice");
}

}  // namespace

std::string SvgElement::Attribute(const std::string& name, const std::string& otherwise) const {
  const auto found = attributes.find(name);
  return found == attributes.end() ? otherwise : found->second;
}

double SvgFile::Width() const { return std::stod(root.Attribute("width", "0")); }
double SvgFile::Height() const { return std::stod(root.Attribute("height", "0")); }

SvgFile ReadSvg(const std::filesystem::path& file) {
  SvgFile svg{.path = file};
  try {
    ReadElements(ReadText(file), svg);
  } catch (const std::exception& error) {
    throw std::runtime_error(file.string() + ": " + error.what());
  }
  if (svg.Width() <= 0 || svg.Height() <= 0)
    throw std::runtime_error(file.string() + ": give the <svg> a width and a height in pixels");
  return svg;
}

std::vector<SvgElement> ChildrenOf(const SvgElement& element) {
  SvgFile group;
  ReadElements(element.text, group);
  return group.elements;
}

std::string ReadText(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) throw std::runtime_error(file.string() + ": no such file");
  std::ostringstream text;
  text << stream.rdbuf();
  return text.str();
}

void WriteText(const std::filesystem::path& file, const std::string& text) {
  std::ofstream stream(file, std::ios::binary);
  stream << text;
  if (!stream.flush()) throw std::runtime_error(file.string() + ": cannot be written");
}
