#pragma once
#include "engine/container/Container.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace app {
class BlockMechanicsService;
class SaveGameManager;
}  // namespace app
namespace offers {
class PerksManager;
}
namespace ui {
class WindowsController;
}

namespace player {

class EffectsManager;
struct ICharacteristicManager;

// Begins play, before anything else of the scene "Game" is initialised.
class GameStarter final : public engine::Implements<engine::IInitializable> {
public:
    GameStarter(ui::WindowsController& windowsController, ICharacteristicManager& characteristicsManager,
                app::SaveGameManager& saveGameManager, EffectsManager& effectsManager,
                offers::PerksManager& perksManager,
                ads::AttributionAnalyticsController& attributionAnalyticsController,
                app::BlockMechanicsService& blockMechanicsService);
    void Initialize() override;

private:
    void OpenFirstMechanics();
    ui::WindowsController& _windowsController;
    ICharacteristicManager& _characteristicsManager;
    app::SaveGameManager& _saveGameManager;
    EffectsManager& _effectsManager;
    offers::PerksManager& _perksManager;
    ads::AttributionAnalyticsController& _attributionAnalyticsController;
    app::BlockMechanicsService& _blockMechanicsService;
};

}  // namespace player
