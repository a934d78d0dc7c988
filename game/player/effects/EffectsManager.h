#pragma once
#include "engine/container/Container.h"
#include "game/player/effects/Effect.h"

namespace app {
struct CharacteristicChanged;
struct ScreenStateChange;
}  // namespace app
namespace items {
class Items;
}
namespace ui {
struct PauseSettings;
}

namespace player {

class EffectFabric;
class EffectRealTime;

struct EffectsManagerNeeds {
    using FromContainer = void;
    app::CharacteristicChanged& _characteristicChanged;
    EffectFabric& _effectFabric;
    ICharacteristicManager& _characteristicsManager;
    ui::PauseSettings& _pauseSettings;
    app::ScreenStateChange& _stateChange;
    EffectRealTime& _effectRealTime;
    items::Items& _items;
};

// Every event of the body starts the effect that is called like it, and ends those that wait for it. What they change
// goes through here: some of it is kept back while a window pauses the game, on the map, and before the story.
class EffectsManager final : public engine::Implements<>, public IEffectChanges, EffectsManagerNeeds {
public:
    explicit EffectsManager(EffectsManagerNeeds needs);
    void Load();  // what the time away has done
    void ClearAll();

    void Change(const std::string& characteristic, const ChangesData& change) override;
    std::optional<ChangesData> Lend(const std::string& characteristic, const ChangesData& change) override;
    void TakeBack(const std::string& characteristic, const ChangesData& change) override;

private:
    void OnSignal(const std::string& signal);
    bool Passes(const std::string& characteristic, const ChangesData& change) const;
    bool _isPauseSettings = false, _isOnMap = false;
};

}  // namespace player
