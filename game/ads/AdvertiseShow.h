#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace ads {

// Shows adverts for a reward.
class AdvertiseShow final : public engine::Implements<> {
public:
    static inline engine::Global<bool> IsAdvertiseShowNow{false};  // then a fold is the advert's, not the player's
};

}  // namespace ads
