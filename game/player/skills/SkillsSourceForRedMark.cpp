#include "game/player/skills/SkillsSourceForRedMark.h"

#include "engine/container/Service.h"
#include "game/offers/coins/CoinsType.h"
#include "game/offers/coins/CoinsValue.h"
#include "game/offers/coins/ICoins.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"

#include <algorithm>

namespace player {

SkillsSourceForRedMark::SkillsSourceForRedMark(SkillsUpSaver& upSaver, SkillsData& data, offers::ICoins& coins,
                                               offers::CoinsRefresh& refresh)
    : _upSaver(upSaver), _data(data), _coins(coins) {
    refresh.Listen(this, [this](offers::CoinsType type, int, int) {
        if (type == offers::CoinsType::Soft) _onChange.Fire(Type(), GetValue());
    });
}

int SkillsSourceForRedMark::GetValue() const {
    const int coins = _coins.Get(offers::CoinsType::Soft);
    const auto& skills = _data.Get();
    return static_cast<int>(std::count_if(skills.begin(), skills.end(), [&](const SkillValue& skill) {
        const int cost = _upSaver.GetCostSoftCurrentLevel(skill);
        return cost > 0 && cost <= coins && _upSaver.IsPreviousSkillsDone(skill);
    }));
}

}  // namespace player

SERVICE(player::SkillsSourceForRedMark)
