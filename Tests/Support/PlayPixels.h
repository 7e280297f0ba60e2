#pragma once
#include <string>

namespace Play {

class Player;

// Paints tiles of the open picture, colour by colour: so many, or until it is finished. A Failure tells which
// colour can't be finished.
void PaintPixels(Player& player, int tiles = 100000);
// Opens the picture by its card in the gallery, finishes it, and goes back.
void PlayPixels(Player& player, const std::string& picture);
void PlayAllPixels(Player& player);

}  // namespace Play
