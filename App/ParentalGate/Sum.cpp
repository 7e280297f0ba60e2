#include "App/ParentalGate/Sum.h"

namespace App::ParentalGate {

Sum Sum::Make(Engine::Random& random, bool isDifficult) {
  const int tensLimit = random.Range(1, 8);
  const int leftTens = random.Range(1, tensLimit), leftOnes = random.Range(1, 9);
  const int rightTens = random.Range(1, 9 - tensLimit);
  const int fullTens = random.Range(2, 8), digit = random.Range(1, 9);
  return isDifficult ? Sum{10 * leftTens + leftOnes, 10 * rightTens} : Sum{10 * fullTens, digit};
}

}  // namespace App::ParentalGate
