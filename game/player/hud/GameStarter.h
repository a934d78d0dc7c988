#pragma once
#include "engine/container/Container.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace app {
class BlockMechanicsService;
class SaveGameManager;
}  // namespace app
namespace building {
class NewBuildProxyBuilder;
}
namespace craft {
class BlockRecipesService;
}
namespace offers {
class PerksManager;
}
namespace ui {
class WindowsController;
}

namespace player {

class EffectsManager;
struct ICharacteristicManager;

struct GameStarterNeeds {
    using FromContainer = void;
    ui::WindowsController& _windowsController;
    ICharacteristicManager& _characteristicsManager;
    app::SaveGameManager& _saveGameManager;
    EffectsManager& _effectsManager;
    offers::PerksManager& _perksManager;
    ads::AttributionAnalyticsController& _attributionAnalyticsController;
    app::BlockMechanicsService& _blockMechanicsService;
    craft::BlockRecipesService& _blockRecipesService;
    building::NewBuildProxyBuilder& _builder;
};

// Begins play, before anything else of the scene "Game" is initialised.
class GameStarter final : public engine::Implements<engine::IInitializable>, GameStarterNeeds {
public:
    explicit GameStarter(GameStarterNeeds needs) : GameStarterNeeds(needs) {}
    void Initialize() override;

private:
    void OpenFirstMechanics();
};

}  // namespace player
