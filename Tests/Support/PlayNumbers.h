#pragma once
#include <string>
#include <vector>

#include "Core/Maths.h"

namespace App::ColorByNumber {
class NumberedField;
}

namespace Play {

class Player;

// Of the open quarter, still without colour.
std::vector<App::ColorByNumber::NumberedField*> FieldsLeft();
App::ColorByNumber::NumberedField& FieldNamed(const std::string& part);
Engine::Vec2 PlaceOf(const App::ColorByNumber::NumberedField& field);  // of its number, on the screen

// Colours fields of the open picture by their numbers: so many, or until it is finished. A Failure tells
// which number can't be finished.
void ColourNumbers(Player& player, int fields = 1000);
// From its card in the gallery to the finished picture and back.
void PlayNumbers(Player& player, const std::string& picture);
void PlayAllNumbers(Player& player);

}  // namespace Play
