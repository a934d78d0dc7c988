#pragma once
#include "engine/container/Container.h"

#include <string>

namespace craft {

// Counts the pieces that stand: each next one may cost more.
class IncreasingIngredientsManager final : public engine::Implements<> {
public:
    static int Count(const std::string& /*recipe*/) { return 0; }
};

}  // namespace craft
