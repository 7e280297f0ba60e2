#pragma once

namespace App::ForParents {

// The area for grown-ups, the scene "ForParents_DS".
void DefineForParents();

}  // namespace App::ForParents
