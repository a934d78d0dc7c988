#pragma once
#include "engine/container/Container.h"

#include <string>

namespace offers {

// What became of each offer that lasts for a time only. None has come yet.
class TimeOfferStates final : public engine::Implements<> {
public:
    bool HasOrHadOffer(const std::string& /*uid*/) const { return false; }
};

}  // namespace offers
