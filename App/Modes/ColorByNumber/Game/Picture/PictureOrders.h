#pragma once

namespace App::ColorByNumber {

// Where things lie, from the back to the front.
struct PictureOrders {
  static constexpr int Ground = -30, Frame = -20, Paper = -10, Fields = 0, BouncingField = 10, Numbers = 20,
                       Lines = 30, Particles = 40, OldPicture = 50;
};

}  // namespace App::ColorByNumber
