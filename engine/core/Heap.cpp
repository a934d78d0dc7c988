#include "engine/core/Heap.h"

#include <malloc.h>

namespace engine {

void SetUpHeap() {
    // Large blocks go back to the system at once: else each place that comes and goes leaves the heap in more pieces.
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    // Small ones stay for the next frame: a software driver fills megabytes in each, and to ask the system for them anew
    // took it as long as to draw.
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
    // Else each of some twenty threads keeps a heap of its own, and what loading has freed there.
    mallopt(M_ARENA_MAX, 2);
}

}  // namespace engine
