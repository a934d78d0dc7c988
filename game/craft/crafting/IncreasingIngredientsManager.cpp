#include "game/craft/crafting/IncreasingIngredientsManager.h"

#include "engine/container/Service.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"

#include <algorithm>

namespace craft {

IncreasingIngredientsManager::IncreasingIngredientsManager(building::BuildNow& buildNow,
                                                           building::RemoveNow& removeNow) {
    buildNow.Listen(this, [](const building::NewBuildValue& piece, engine::SceneObject&) {
        (*Pieces)[piece.Unique] = {piece.InstanceId, piece.Skin.empty() ? piece.Uid : piece.Skin};
    });
    removeNow.Listen(this, [](const building::NewBuildValue& piece) {
        std::erase_if(*Pieces, [&](const auto& each) { return each.second.InstanceId == piece.InstanceId; });
    });
}

int IncreasingIngredientsManager::Count(const std::string& recipe) {
    return static_cast<int>(
        std::ranges::count_if(*Pieces, [&](const auto& each) { return each.second.Uid == recipe; }));
}

}  // namespace craft

SERVICE(craft::IncreasingIngredientsManager)
