#pragma once
// Storages as saved. The letters are the keys of the record.

#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace items {

struct CellData {
    std::string U;  // the item
    int Q = 0;      // quantity
    int D = 0;      // durability
    bool B = false;  // blocked
    int A = 0;       // artefact
    int R = 0;       // rarity
    int S = 0;       // stars
    int G = 0;       // bag
    FIELDS(U, Q, D, B, A, R, S, G)
};

struct StorageJson {
    std::string U;
    std::vector<CellData> C;
    FIELDS(U, C)
};

}  // namespace items
