#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "Core/Curve.h"
#include "Core/Random.h"
#include "Painting/PaintCommand.h"

namespace Engine {

// Changes each stamp of the painters in whose lists it is. The random numbers repeat for the same hit.
class PaintModifier {
 public:
  struct Stamp {
    float pressure = 1;
    bool isPreview = false;
    Random& random;
  };
  virtual ~PaintModifier() = default;
  virtual void ModifyColor(Color&, const Stamp&) {}
  virtual void ModifyAngle(float&, const Stamp&) {}
  virtual void ModifyOpacity(float&, const Stamp&) {}
  virtual void ModifyRadius(float&, const Stamp&) {}
  virtual void ModifyScale(Vec2&, const Stamp&) {}
};

// Applied in order: every colour first, then angles, opacities, radii and scales.
class PaintModifiers {
 public:
  using Item = std::shared_ptr<PaintModifier>;

  bool IsEmpty() const { return items_.empty(); }
  std::size_t Count() const { return items_.size(); }
  void Add(Item item) { items_.push_back(std::move(item)); }
  void Remove(const Item& item) { std::erase(items_, item); }
  void Clear() { items_.clear(); }
  template <class T>
  std::shared_ptr<T> Find() const {  // the first that is a T
    for (const Item& item : items_)
      if (auto found = std::dynamic_pointer_cast<T>(item)) return found;
    return nullptr;
  }
  template <class T>
  void RemoveFirst() {
    const Item found = Find<T>();
    const auto place = std::ranges::find(items_, found);
    if (found) items_.erase(place);
  }

  void Apply(PaintCommand& command, float pressure, bool isPreview, int seed) const;

 private:
  std::vector<Item> items_;
};

class RandomAngle : public PaintModifier {
 public:
  float min = -180, max = 180;
  void ModifyAngle(float& angle, const Stamp& stamp) override { angle += stamp.random.Range(min, max); }
};

class RandomScale : public PaintModifier {
 public:
  float min = 0.75f, max = 1.25f;
  void ModifyScale(Vec2& scale, const Stamp& stamp) override { scale *= stamp.random.Range(min, max); }
};

// Goes on through a gradient from stamp to stamp, whichever painter makes them.
class RainbowColor : public PaintModifier {
 public:
  Gradient gradient;
  int changeMultiplier = 7;  // thousandths of the gradient at each stamp
  void ModifyColor(Color& color, const Stamp&) override;

 private:
  float phase_ = 0;
};

}  // namespace Engine
