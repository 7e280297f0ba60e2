#pragma once

namespace Play {

// "PaintingTest": a sheet to paint on with every tool of the shelf, before there are modes that have it.
// "BrushTest": the same with a panel for those who make brushes.
void DefinePaintingTest();

}  // namespace Play
