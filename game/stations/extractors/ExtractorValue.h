#pragma once
// What an extractor remembers: its level, and for each of its products three cells and the time of its next load.

#include "engine/core/Fields.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

namespace stations {

struct ExtractorCell {
    bool Locked = true;
    int ItemAmount = 0;
    FIELDS(Locked, ItemAmount)
    int Add(int amount, int stack);  // returns what finds no room here
    int Remove(int amount);          // returns what is still to be taken
};

struct ExtractorCells {
    ExtractorCell FreeCell{.Locked = false}, VideoCell, RubyCell;
    FIELDS(FreeCell, VideoCell, RubyCell)
    std::array<ExtractorCell*, 3> List() { return {&FreeCell, &VideoCell, &RubyCell}; }
    int GetAll() const { return FreeCell.ItemAmount + VideoCell.ItemAmount + RubyCell.ItemAmount; }
    int FreeAmount() const { return 1 + !VideoCell.Locked + !RubyCell.Locked; }  // those that may be used
};

struct ExtractorProductValue {
    std::string Uid;  // of its item
    ExtractorCells Cells;
    int Sources = 0;  // that lay around when it was placed
    bool Producing = false;
    std::int64_t ProductionStartTick = -1, ProductionEndTick = -1;  // of the period that runs
    FIELDS(Uid, Cells, Sources, Producing, ProductionStartTick, ProductionEndTick)
    int GetAll() const { return Cells.GetAll(); }
    bool HasAny() const { return GetAll() > 0; }
};

struct ExtractorValue {
    std::string Unique;
    int InstanceId = 0;
    int Level = 1;
    std::vector<ExtractorProductValue> Products;
    FIELDS(Unique, InstanceId, Level, Products)

    void Update(const ExtractorValue& patch) {
        const std::string unique = Unique;
        *this = patch;
        Unique = unique;
    }
};

}  // namespace stations
