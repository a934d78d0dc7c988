#pragma once
#include "engine/container/Container.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"

namespace money {
struct CoinsRefresh;
struct ICoins;
}  // namespace money

namespace player {

class SkillsData;
class SkillsUpSaver;

// Counts the skills that the player has the coins for.
class SkillsSourceForRedMark final : public engine::Implements<chains::ISourceForRedMarks> {
public:
    SkillsSourceForRedMark(SkillsUpSaver& upSaver, SkillsData& data, money::ICoins& coins,
                           money::CoinsRefresh& refresh);
    chains::RedMarkType Type() const override { return chains::RedMarkType::Skills; }
    int GetValue() const override;
    void Listen(engine::Callback<chains::RedMarkType, int> listener) override { _onChange.Listen(std::move(listener)); }
    void UnListen(engine::Callback<chains::RedMarkType, int> listener) override { _onChange.Unlisten(listener); }

private:
    SkillsUpSaver& _upSaver;
    SkillsData& _data;
    money::ICoins& _coins;
    engine::Signal<chains::RedMarkType, int> _onChange;
};

}  // namespace player
