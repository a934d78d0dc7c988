#include "game/player/skills/SkillsSourceForRedMark.h"

#include "engine/container/Service.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillsManager.h"

namespace player {

SkillsSourceForRedMark::SkillsSourceForRedMark(const SkillsManager& skills, money::CoinsRefresh& refresh,
                                               app::LevelUpSignal& levelUp, SkillEffectChange& learned)
    : _skills(skills) {
    const auto tell = [this] { _onChange.Fire(Type(), GetValue()); };
    refresh.Listen(this, [tell](money::CoinsType type, int, int) {
        if (type == money::CoinsType::Soft) tell();
    });
    levelUp.Listen(this, [tell](int) { tell(); });
    learned.Listen(this, [tell](SkillEffectType) { tell(); });
}

int SkillsSourceForRedMark::GetValue() const { return _skills.GetSkillsAvailableNow(); }

}  // namespace player

SERVICE(player::SkillsSourceForRedMark)
