#pragma once
#include "engine/core/Life.h"

namespace player {

struct ExpBuyOpenData {
    int NeedLevel = 0;                  // as shown
    engine::Callback<> OnSuccesfulBuy;  // when the player has seen his new level
};

}  // namespace player
