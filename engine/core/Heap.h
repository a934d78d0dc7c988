#pragma once

namespace engine {

// Tells the heap how a game asks for memory.
void SetUpHeap();

}  // namespace engine
