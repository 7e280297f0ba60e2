#pragma once
#include <string>

#include "Assets/TemplateReference.h"
#include "Graphics/Sprite.h"

namespace App::Menus {

using namespace Engine;

// One picture of a mode's gallery.
class ICardData {
 public:
  virtual ~ICardData() = default;
  virtual const std::string& FileName() const = 0;  // also the folder of its saves
  virtual const Shared<Sprite>& Icon() const = 0;   // shown until the child has drawn on it
  virtual std::string AnalyticsName() const = 0;
};

class CardDataBase : public ICardData {
 public:
  CardDataBase(std::string fileName, Shared<Sprite> icon, TemplateReference templateReference)
      : _fileName(std::move(fileName)), _icon(std::move(icon)), _template(std::move(templateReference)) {}

  const std::string& FileName() const override { return _fileName; }
  const Shared<Sprite>& Icon() const override { return _icon; }
  std::string AnalyticsName() const override;  // cat12 is told as cat_12
  // What the game opens, and releases again.
  virtual const TemplateReference& Template() const { return _template; }

 private:
  std::string _fileName;
  Shared<Sprite> _icon;
  TemplateReference _template;
};

}  // namespace App::Menus
