#pragma once
#include "engine/core/Life.h"

#include <string>

namespace stations {

struct CancelProductionWindowValue {
    std::string Icon;  // of what would have been made
    engine::Callback<> OnOk;
};

}  // namespace stations
