// RenderPicture <in.svg> <out.png>: a picture at 1:1, ready to be scaled on screen.
#include <cstdio>
#include <exception>

#include "RenderSvg.h"

int main(int count, char** arguments) try {
  if (count != 3) {
    std::fprintf(stderr, "usage: RenderPicture <in.svg> <out.png>\n");
    return 2;
  }
  Picture picture = RenderSvgFile(arguments[1]);
  SpreadColourPastEdges(picture);
  WritePng(arguments[2], picture);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
