#pragma once

namespace items {

class CellContainer;
struct Cell;

// A drop that somebody is about to make.
struct PutFilterData {
    items::Cell& Cell;  // dropped on: what lies there goes back
    int IndexTo = 0;
    const CellContainer& ContainerTo;
    int IndexFrom = 0;
    const CellContainer& ContainerFrom;
};

}  // namespace items
