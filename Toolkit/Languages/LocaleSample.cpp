#include "Toolkit/Languages/LocaleSample.h"

#include "Core/Log.h"
#include "Toolkit/Languages/Locale.h"

namespace Toolkit {

void LocaleSample::OnButtonPressed(const std::string& code) {
  Locale::SetShortCode(code);
  const std::string path = Locale::LocalizedPathForResources("parental_gate_title");
  Engine::Log::Info(path);
  tempImage->Sprite(path);
}

}  // namespace Toolkit
