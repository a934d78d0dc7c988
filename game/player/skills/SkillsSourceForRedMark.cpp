#include "game/player/skills/SkillsSourceForRedMark.h"

#include "engine/container/Service.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"

#include <algorithm>

namespace player {

SkillsSourceForRedMark::SkillsSourceForRedMark(SkillsUpSaver& upSaver, SkillsData& data, money::ICoins& coins,
                                               money::CoinsRefresh& refresh)
    : _upSaver(upSaver), _data(data), _coins(coins) {
    refresh.Listen(this, [this](money::CoinsType type, int, int) {
        if (type == money::CoinsType::Soft) _onChange.Fire(Type(), GetValue());
    });
}

int SkillsSourceForRedMark::GetValue() const {
    const int coins = _coins.Get(money::CoinsType::Soft);
    const auto& skills = _data.Get();
    return static_cast<int>(std::count_if(skills.begin(), skills.end(), [&](const SkillValue& skill) {
        const int cost = _upSaver.GetCostSoftCurrentLevel(skill);
        return cost > 0 && cost <= coins && _upSaver.IsPreviousSkillsDone(skill);
    }));
}

}  // namespace player

SERVICE(player::SkillsSourceForRedMark)
