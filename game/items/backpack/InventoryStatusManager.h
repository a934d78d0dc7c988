#pragma once
#include "engine/container/Container.h"

namespace engine {
class Clock;
}
namespace player {
struct ICharacteristicManager;
struct IHealth;
}  // namespace player

namespace items {

class UIInventoryInfoPanelNEW;
struct PlayerParametersRefresh;

// Health, hunger and thirst on the character sheet.
class InventoryStatusManager final : public engine::Implements<engine::ITickable> {
public:
    InventoryStatusManager(player::ICharacteristicManager& characteristics, player::IHealth& health,
                           UIInventoryInfoPanelNEW* view, PlayerParametersRefresh& refresh, engine::Clock& clock);
    void Tick() override;

private:
    void SetCharacteristicValues(bool instantly);
    player::ICharacteristicManager& _characteristicsManager;
    player::IHealth& _health;
    engine::Ref<UIInventoryInfoPanelNEW> _view;
    engine::Clock& _clock;
    double _pause = 0;
    bool _isViewAlreadyVisible = false;
};

}  // namespace items
