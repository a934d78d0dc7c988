#pragma once
// Storages as saved. The letters are the keys of the record.

#include "engine/core/Fields.h"
#include "engine/core/KeptText.h"

#include <string>
#include <vector>

namespace items {

struct CellData {
    std::string U;   // the item
    int Q = 0;       // quantity
    int D = 0;       // durability
    bool B = false;  // blocked
    int A = 0;       // artefact
    int R = 0;       // rarity
    int S = 0;       // stars
    int G = 0;       // bag
    FIELDS(U, Q, D, B, A, R, S, G)
    bool operator==(const CellData&) const = default;
};

struct Cell;
CellData DataOf(const Cell& cell);

struct StorageJson {
    std::string U;
    std::vector<CellData> C;
    std::string Text;  // U and C as text, once it is kept; then neither may change
    void Describe(engine::Fields& fields) {
        if (Text.empty() || !engine::WriteKept(fields, Text)) engine::DescribeFields(fields, "U, C", U, C);
    }
    void KeepText() {
        const std::string json = engine::ToJson(*this);
        Text = json.substr(1, json.size() - 2);
    }
    bool operator==(const StorageJson&) const = default;
};

}  // namespace items
