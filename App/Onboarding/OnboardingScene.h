#pragma once

namespace App::Onboarding {

void DefineOnboarding();

}  // namespace App::Onboarding
