#pragma once
#include "engine/core/Life.h"
#include "game/items/Cell.h"

#include <string>
#include <vector>

namespace items {

// A row of cells.
struct IStorage : engine::Trackable {
    virtual ~IStorage() = default;
    virtual const std::string& Uid() const = 0;
    virtual std::vector<Cell>& Cells() = 0;
    int Length() { return static_cast<int>(Cells().size()); }
};

struct StorageSettings {
    std::string Uid;
    int Size = 0;
    bool Resizable = false;
    int UnblockedCells = 0;  // cells from this one on start blocked; 0: none do
    FIELDS(Uid, Size, Resizable, UnblockedCells)
};

}  // namespace items
