#pragma once
#include "game/items/storage/CellContainer.h"

namespace items {

// A drop that is about to happen, unless a filter refuses.
struct PutFilterData {
    items::Cell& Cell;  // dropped on: what lies there goes back
    int IndexTo = 0;
    const CellContainer ContainerTo;
    int IndexFrom = 0;
    const CellContainer ContainerFrom;
    int Count = 0;  // how many of the dragged find room, once all agree
};

}  // namespace items
