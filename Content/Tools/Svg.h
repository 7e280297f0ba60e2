#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

struct SvgElement {
  std::string tag;
  std::map<std::string, std::string> attributes;
  std::string text;  // the whole element as written

  std::string Attribute(const std::string& name, const std::string& otherwise = "") const;
};

struct SvgFile {
  std::filesystem::path path;
  SvgElement root;
  std::vector<SvgElement> elements;  // directly below the root, in drawing order: the parts of the picture

  double Width() const;
  double Height() const;
};

SvgFile ReadSvg(const std::filesystem::path& file);

std::vector<SvgElement> ChildrenOf(const SvgElement& element);

std::string ReadText(const std::filesystem::path& file);
void WriteText(const std::filesystem::path& file, const std::string& text);
