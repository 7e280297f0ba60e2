#pragma once
#include <cstdint>
#include <string_view>

namespace App::ContentDelivery {

// The same in every run and on every device: saved keys are made of it.
std::int32_t texthash(std::string_view text);

}  // namespace App::ContentDelivery
