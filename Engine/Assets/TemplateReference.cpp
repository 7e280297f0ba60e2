#include "Assets/TemplateReference.h"

#include "Core/Finally.h"

namespace Engine {

Task<Ref<SceneObject>> TemplateReference::Instantiate(SceneObject& parent, CancellationToken token) const {
  const TemplateReference self = *this;
  const Ref<SceneObject> under = parent;
  bool isDone = false;
  const Finally release([&] {
    if (!isDone) self.data_.Release();
  });
  const auto text = co_await self.data_.Load();
  if (token.IsCancelled() || !under) throw Cancelled();
  if (self.data_ && !text)
    throw Failure("the template " + self.builder_ + " has no data " + self.data_.Name());
  const auto& build = Templates::Current().Get(self.builder_);
  SceneObject& instance = under->AddChild(self.builder_, [&](SceneObject& object) {
    if (text) {
      auto& data = object.AddComponent<TemplateData>();
      data.name = self.data_.Name();
      data.text = text;
    }
    build(object);
  });
  isDone = true;
  co_return instance;
}

void TemplateReference::Release(SceneObject& instance) const {
  instance.Destroy();
  data_.Release();
}

}  // namespace Engine
