#pragma once
#include <string>

namespace Play {

class Player;

// Paints tiles of the open picture, colour by colour: so many, or until it is finished. A Failure tells which
// colour can't be finished.
void PaintPixels(Player& player, int tiles = 100000);
// From its card in the gallery to the finished picture and back.
void PlayPixels(Player& player, const std::string& picture);
void PlayAllPixels(Player& player);

}  // namespace Play
