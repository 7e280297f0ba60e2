#pragma once
#include "Toolkit/Languages/TextTables.h"

namespace Workshop {

// Words that many screens share, such as "for-parents" or "next".
struct LocalizedCommonTexts : Toolkit::TextTables {
  LocalizedCommonTexts() : TextTables("CommonTexts") {}
};

}  // namespace Workshop
