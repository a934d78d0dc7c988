#pragma once
#include "engine/core/Fields.h"

#include <string>

namespace items {

struct StorageSettings {
    std::string Uid;
    int Size = 0;
    bool Resizable = false;
    int UnblockedCells = 0;  // cells from this one on start blocked; 0: none do
    FIELDS(Uid, Size, Resizable, UnblockedCells)
};

}  // namespace items
