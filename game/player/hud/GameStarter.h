#pragma once
#include "engine/container/Container.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace assembly {
class LoadGameManager;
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
    assembly::LoadGameManager& _loadGameManager;
    EffectsManager& _effectsManager;
    offers::PerksManager& _perksManager;
    ads::AttributionAnalyticsController& _attributionAnalyticsController;
};

// Begins play, before anything else of the scene "Game" is initialised.
class GameStarter final : public engine::Implements<engine::IInitializable>, GameStarterNeeds {
public:
    explicit GameStarter(GameStarterNeeds needs) : GameStarterNeeds(needs) {}
    void Initialize() override;
};

}  // namespace player
