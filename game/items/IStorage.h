#pragma once
#include "engine/core/Life.h"

#include <string>

namespace items {

// A row of cells for items.
struct IStorage : engine::Trackable {
    virtual ~IStorage() = default;
    virtual const std::string& Uid() const = 0;
    virtual int Length() const = 0;
};

struct StorageSettings {
    std::string Uid;
    int Size = 0;
    bool Resizable = false;
    int UnblockedCells = 0;  // cells from this one on start blocked; 0: none do
};

}  // namespace items
