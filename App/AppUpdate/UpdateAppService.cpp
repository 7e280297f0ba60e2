#include "App/AppUpdate/UpdateAppService.h"

namespace App::AppUpdate {

Engine::Task<> UpdateAppService::ValidateAppVersionAsync(Token token) {
  if (!RequestStatus) co_return;
  const UpdateStatus status = co_await RequestStatus(token);
  if (status != UpdateStatus::None && ShowPrompt) co_await ShowPrompt(status, token);
}

}  // namespace App::AppUpdate
