#pragma once

namespace engine {

// Tells the heap how a game asks for memory. To be called once, before threads start.
void SetUpHeap();

}  // namespace engine
