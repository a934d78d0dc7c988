/*
 * Two adapters to the interfaces of the quests: one supplies links, the other turns PerkAddSignal
 * into increments. The latter listens from its constructor on and gets its target through
 * ListenOnInc.
 */
#pragma once
// What perk cards bring to the journal's prize sequences.

#include "engine/container/Container.h"
#include "game/quests/sequences/IIncrementerSequenceToPrize.h"
#include "game/quests/sequences/ISequenceToPrizeLinkData.h"

namespace app {
struct ExtraSettings;
}

namespace offers {

struct PerkAddSignal;

class PerksSequenceToPrizeFromExtraSettings final : public engine::Implements<quests::ISequenceToPrizeLinkData> {
public:
    explicit PerksSequenceToPrizeFromExtraSettings(app::ExtraSettings& settings) : _settings(settings) {}
    // Reads the settings anew at each call and returns a copy.
    std::vector<quests::SequenceToPrizeLinkValue> Get() const override;

private:
    app::ExtraSettings& _settings;
};

// Each card counts for the sequence "Perks".
class PerksIncrementerSequenceToPrize final : public engine::Implements<quests::IIncrementerSequenceToPrize> {
public:
    explicit PerksIncrementerSequenceToPrize(PerkAddSignal& perkAdd);
    // Holds one callback; another call replaces it.
    void ListenOnInc(engine::Callback<std::string, int> onInc) override { _onInc = std::move(onInc); }

private:
    engine::Callback<std::string, int> _onInc;
};

}  // namespace offers
