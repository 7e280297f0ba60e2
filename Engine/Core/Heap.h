#pragma once

namespace Engine {

// Memory that is new to the process costs a fault for each page, in a virtual machine 10 ms a megabyte: more
// than all else that is done with a picture. So everything comes from one heap of huge pages, where the
// system has them, and what one screen has freed serves the next. Once for the process.
void PrepareHeap();

}  // namespace Engine
