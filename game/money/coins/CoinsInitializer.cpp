#include "game/money/coins/CoinsInitializer.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerJson.h"
#include "game/money/coins/CoinsValue.h"
#include "game/player/record/StartIngridients.h"

namespace money {

void CoinsInitializer::Initialize(app::PlayerJson& player) {
    if (!player.Coins.empty()) return;
    for (const CoinsType type : {CoinsType::Ferrite, CoinsType::Soft, CoinsType::Hard})
        player.Coins.push_back({engine::ToText(type), _start.GetCoinsByType(type)});
    Refresh(player);
}
void CoinsInitializer::Refresh(app::PlayerJson& player) {
    for (const app::LongEntry& entry : std::vector(player.Coins)) {
        CoinsType type{};
        if (!engine::Parse(entry.Key, type)) continue;
        const int value = static_cast<int>(entry.Value);
        _refresh.Fire(type, value, value);
    }
}

}  // namespace money

SERVICE(money::CoinsInitializer)
