/*
 * Carries what to open: the page, the item and its figures.
 */
#pragma once
#include "engine/core/Fields.h"

namespace items {

struct Item;

ENUM(EncyclopediaBookMarksType, Main, WhereFind, WhereCraft, WhereUse)

// What EncyclopediaWindowManager opens with.
struct EncyclopediaWindowValue {
    EncyclopediaBookMarksType Type = EncyclopediaBookMarksType::Main;
    // Not owned; with null the window's Open returns at once.
    const items::Item* Item = nullptr;
    int ArtefactUnique = 0, Rare = 0, Stars = 0;
};

}  // namespace items
