#pragma once
#include "engine/container/Container.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"

namespace app {
struct LevelUpSignal;
}
namespace money {
struct CoinsRefresh;
}

namespace player {

struct SkillEffectChange;
class SkillsManager;

// Counts the skills that the player can learn now.
class SkillsSourceForRedMark final : public engine::Implements<chains::ISourceForRedMarks> {
public:
    SkillsSourceForRedMark(const SkillsManager& skills, money::CoinsRefresh& refresh, app::LevelUpSignal& levelUp,
                           SkillEffectChange& learned);
    chains::RedMarkType Type() const override { return chains::RedMarkType::Skills; }
    int GetValue() const override;
    void Listen(engine::Callback<chains::RedMarkType, int> listener) override { _onChange.Listen(std::move(listener)); }
    void UnListen(engine::Callback<chains::RedMarkType, int> listener) override { _onChange.Unlisten(listener); }

private:
    const SkillsManager& _skills;
    engine::Signal<chains::RedMarkType, int> _onChange;
};

}  // namespace player
