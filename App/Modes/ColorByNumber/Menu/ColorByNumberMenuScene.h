#pragma once

namespace App::ColorByNumber {

// The scene "ColorByNumberMenu".
void DefineColorByNumberMenu();

}  // namespace App::ColorByNumber
