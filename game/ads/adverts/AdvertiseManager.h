#pragma once
#include "engine/container/Container.h"

namespace ads {

// The advert network, started once a run.
class AdvertiseManager final : public engine::Implements<> {
public:
    void Initialize() {}
};

}  // namespace ads
