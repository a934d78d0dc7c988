#include "game/money/coins/CoinsGetterManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/money/coins/CoinsInitializer.h"
#include "game/money/coins/CoinsType.h"

#include <algorithm>

namespace money {

int CoinsGetterManager::GetRuby() {
    const app::PlayerJson* player = _players.GetPlayerJson();
    return player ? player->Dublon : 0;
}
int CoinsGetterManager::Get(const std::string& itemUid) {
    const auto type = CoinsOf(itemUid);
    return type ? Get(*type) : 0;
}
int CoinsGetterManager::Get(CoinsType type) {
    app::PlayerJson* player = _players.GetPlayerJson();
    if (!player || type == CoinsType::Hard) return GetRuby();
    _initializer.Initialize(*player);  // one from before there were coins
    const auto entry = std::ranges::find(player->Coins, engine::ToText(type), &app::LongEntry::Key);
    return entry == player->Coins.end() ? 0 : static_cast<int>(entry->Value);
}

}  // namespace money

SERVICE(money::CoinsGetterManager)
