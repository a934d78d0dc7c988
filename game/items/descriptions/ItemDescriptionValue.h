#pragma once
#include "engine/gui/Rectangle.h"

namespace items {

struct Cell;
struct Item;

// The thing that ItemDescriptionWindowManager tells about.
struct ItemDescriptionValue {
    engine::Ref<engine::Rectangle> Obj;  // the element that shows it
    int ArtefactUnique = 0, Rare = 0, Stars = 0, Durability = 0;
    const items::Item* Item = nullptr;
    int BagUnique = 0;
    engine::Ref<items::Cell> Cell;
    bool WithoutUseButton = false;
};

}  // namespace items
