#pragma once
#include "engine/container/Container.h"

namespace ads {

// Tells where players come from, to whoever may know.
class AttributionAnalyticsController final : public engine::Implements<> {
public:
    void Start() {}
};

}  // namespace ads
