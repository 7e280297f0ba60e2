#pragma once

#include <filesystem>
#include <string>

#include "Picture.h"

// The picture that SVG text describes, in its own size. Files that it names are found in `folder`.
Picture RenderSvg(const std::string& svg, const std::filesystem::path& folder = {});
Picture RenderSvgFile(const std::filesystem::path& file);
