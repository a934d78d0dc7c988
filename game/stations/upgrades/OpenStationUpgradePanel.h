#pragma once
#include "engine/core/Signal.h"

namespace stations {

struct OpenStationUpgradePanel : engine::Signal<bool /*or close it*/> {};

}  // namespace stations
