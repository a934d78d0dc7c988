#pragma once
#include "engine/core/Fields.h"

namespace shop {

ENUM(ECurrencyType, Hard, Video, Free, Soft)  // how a slot is paid; the names are parts of saved keys
ENUM(EProductType, FundedBox, LootBox, ItemsPack, HardCurrency, TimeOffer, SoftCurrency, Idol)
FLAGS(ERubricType, Nothing = 0, Offers = 1, Rotary = 2, Ordinary = 4, Everything = -1)
ENUM(ESlotHorizontalSize, Full, Half, Third, Quarter)  // of a row

// The rubrics that code leads to.
struct Constants {
    static constexpr const char *RUBRIC_BEST = "Best", *RUBRIC_DAILY = "Daily", *RUBRIC_HARD_CURRENCY = "Currency",
                                *RUBRIC_SOFT_CURRENCY = "SoftCurrency", *RUBRIC_EQUIPMENT = "Equipment",
                                *RUBRIC_RESOURCES = "Resources", *RUBRIC_EXPERIENCE = "Experience";
};

}  // namespace shop
