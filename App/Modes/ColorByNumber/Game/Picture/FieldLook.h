#pragma once
#include "Graphics/Material.h"

namespace App::ColorByNumber {

using namespace Engine;

// How a field looks that isn't done yet: white paper, checks when its number is chosen, the finger's strokes
// once it is claimed, then a wave of colour that runs over all of it.
class FieldLook {
 public:
  // Its place in the picture, units. The strokes cover the whole picture.
  FieldLook(const Rect& place, Vec2 pictureSize, Shared<Texture> strokes, Color color);

  const Shared<Material>& GetMaterial() const { return _material; }

  // Within that distance of its middle everything is as it is to be.
  void SpreadChecks(bool isOn, float radius);
  float RadiusOverAll() const;
  void FinishChecks() { _outside = _within; }  // what spread so far is everywhere
  void ShowStrokes(bool isOn);
  void Fill(float progress, float degrees);
  void Glow(float alpha) { _material->SetFloat("_Alpha", alpha); }

 private:
  Shared<Material> _material;
  Vec2 _size;
  Shared<Texture> _strokes;
  bool _within = false, _outside = false;
};

}  // namespace App::ColorByNumber
