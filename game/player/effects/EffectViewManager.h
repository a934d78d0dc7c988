#pragma once
// Which running effects the HUD shows, and what their icons offer when they are tapped.

#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace app {
struct AddItemGroup;
}
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace items {
class Consumator;
class PlayerBackpacksManager;
struct Cell;
struct FoodOfferNeed;
}  // namespace items
namespace ui {
struct HintStatusData;
}

namespace player {

class EffectPanelManager;
class EffectsData;
class ItemsForConsume;
struct EffectData;

struct EffectViewManagerNeeds {
    using FromContainer = void;
    EffectPanelManager& _effectPanelManager;
    ItemsForConsume& _itemsForConsume;
    items::Consumator& _consumator;
    app::AddItemGroup& _addItem;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::FoodOfferNeed* _foodOfferNeed;
    EffectsData& _effectsData;
    engine::Clock& _clock;
    engine::Later& _later;
};

class EffectViewManager final : public engine::Implements<engine::ITickable>, EffectViewManagerNeeds {
public:
    explicit EffectViewManager(EffectViewManagerNeeds needs) : EffectViewManagerNeeds(needs) {}

    void Create(const EffectData& effect);  // in place of the one with the same head
    void Remove(const std::string& uid);
    void SetRemainingTime(const EffectData& effect, int seconds);
    void Action(const EffectData& effect);  // its icon beats once
    void Tick() override;                   // icons of deadly effects beat now and then

private:
    void Flash();
    void OnHintClick(ui::HintStatusData& data);
    void OnOkClick();
    items::Cell* FindHelp(const std::string& characteristic) const;
    void GiveFreeFood(const std::string& characteristic);

    std::vector<std::string> _effects;   // shown, one for each head
    std::string _currentCharacteristic;  // of the icon that was tapped
    bool _isVideo = false;               // its button asks for an offer
    bool _isFoodGiven = false;
    double _delayTime = 0;
    int _countFlash = 0;
};

}  // namespace player
