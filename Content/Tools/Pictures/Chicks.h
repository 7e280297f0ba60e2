#pragma once

#include <string>
#include <vector>

// Chicks to count, one to nine, as the parts of a picture, and how they move.
struct Chicks {
  std::vector<std::string> parts, idle, action;
};

Chicks DrawChicks(int count);
