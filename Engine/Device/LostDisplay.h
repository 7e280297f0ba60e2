#pragma once

namespace Engine {

// When an X server goes, as it does when the user logs out, its library ends the process at once. From now on
// what a pause saves is saved before.
void SaveWhenDisplayIsLost();

}  // namespace Engine
