#pragma once

namespace Play {

// "PaintingTest": a sheet to paint on with every tool of the shelf, before there are modes that have it.
void DefinePaintingTest();

}  // namespace Play
