#pragma once
#include "engine/container/Container.h"

#include <string>

namespace offers {

// The offers that last for a time and are on the screen now. None has come yet.
class TimeOfferSet final : public engine::Implements<> {
public:
    bool IsShownFor(const std::string& /*the first event that starts it*/) const { return false; }
};

}  // namespace offers
