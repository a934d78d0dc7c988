#pragma once
// What the quests bring to sequences.

#include "engine/container/Container.h"
#include "game/quests/sequences/IIncrementerSequenceToPrize.h"
#include "game/quests/sequences/ISequenceToPrizeLinkData.h"

namespace app {
struct ExtraSettings;
}

namespace quests {

struct ModernQuestComplete;

class SequenceToPrizeSequenceToPrizeLinkFromExtraSettings final : public engine::Implements<ISequenceToPrizeLinkData> {
public:
    explicit SequenceToPrizeSequenceToPrizeLinkFromExtraSettings(app::ExtraSettings& settings) : _settings(settings) {}
    std::vector<SequenceToPrizeLinkValue> Get() const override;

private:
    app::ExtraSettings& _settings;
};

// Each quest that is done and has a place in the interface counts, by its kind.
class ModernQuestsIncrementerSequenceToPrize final : public engine::Implements<IIncrementerSequenceToPrize> {
public:
    explicit ModernQuestsIncrementerSequenceToPrize(ModernQuestComplete& complete);
    void ListenOnInc(engine::Callback<std::string, int> onInc) override { _onInc = std::move(onInc); }

private:
    engine::Callback<std::string, int> _onInc;
};

}  // namespace quests
