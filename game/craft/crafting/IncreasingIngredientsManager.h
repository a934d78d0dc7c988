#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>

namespace building {
class NewBuildData;
}

namespace craft {

// Counts the player's pieces, as each next one may cost more. Each colour counts by itself: it has a recipe of its own.
class IncreasingIngredientsManager final : public engine::Implements<> {
public:
    explicit IncreasingIngredientsManager(const building::NewBuildData& pieces) : _pieces(pieces) { Present = this; }
    static int Count(const std::string& recipe);

private:
    const building::NewBuildData& _pieces;
    static inline engine::Global<engine::Ref<IncreasingIngredientsManager>> Present{{}, engine::Renew::WithScene};
};

}  // namespace craft
