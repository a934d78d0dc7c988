#pragma once
#include "engine/core/Life.h"

#include <string>

namespace stations {

// With what SpeedUpPopupManager is opened: it asks how to pay for what shall be done at once, and calls the answer. The
// popup is closed by who opened it.
struct SpeedUpPopupData {
    enum class Type { CookSpeedUp, UpgradeSpeedUp, WithoutVideo, StartCook, StartUpgrade };

    engine::Callback<> OnVideo, OnDublons, OnFree;
    int DublonsCost = 0;
    std::string VideoSpeedUp;  // what a video saves, as text
    int RemainingTime = 0;     // in seconds
    std::string Description;   // a text's key; empty: by the type
    Type WindowType = Type::CookSpeedUp;
    std::string StationName;
    std::string RecipeName;  // whose product is shown
};

}  // namespace stations
