#include "game/craft/crafting/IncreasingIngredientsManager.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildData.h"

#include <algorithm>

namespace craft {

int IncreasingIngredientsManager::Count(const std::string& recipe) {
    if (!*Present) return 0;
    using building::NewBuildKey;
    std::ptrdiff_t count = 0;
    for (const NewBuildKey key : engine::MembersOf<NewBuildKey>())
        if (key != NewBuildKey::Raft_Balloon)  // which is borrowed
            count += std::ranges::count_if((*Present)->_pieces.GetAll(key), [&](const building::NewBuildValue& piece) {
                return (piece.Skin.empty() ? piece.Uid : piece.Skin) == recipe;
            });
    return static_cast<int>(count);
}

}  // namespace craft

SERVICE(craft::IncreasingIngredientsManager)
