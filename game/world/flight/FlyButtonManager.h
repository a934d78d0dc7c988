#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowsController.h"

namespace actions {
class Movement;
}
namespace app {
struct AssetsLoadingDone;
struct StatisticsAdd;
}  // namespace app
namespace building {
class ReplaceSignals;
}

namespace stations {
class BurnerManager;
}

namespace world {

struct OpenGlobalMapSignal;
struct TurnSwitcher;

struct FlyButtonManagerNeeds {
    using FromContainer = void;
    building::ReplaceSignals& _replaceSignals;
    actions::Movement* _movement;
    app::StatisticsAdd& _statisticsAdd;
    TurnSwitcher& _turnSwitcher;
    ui::WindowsController& _windows;
    app::AssetsLoadingDone& _assetsLoadingDone;
    OpenGlobalMapSignal& _openGlobalMap;
};

// The burner's lever: up into the air, and down again. At the base it opens the map instead.
class FlyButtonManager final : public engine::Implements<>, FlyButtonManagerNeeds {
public:
    explicit FlyButtonManager(FlyButtonManagerNeeds needs);
    void Click();
    bool IsBlocked() const;
    bool IsPlayerOutRaft() const;
    bool IsNotWithAlertConditions() const;  // blocked, but the player knows why

private:
    ui::OpenSignal<> _downloadProgress;
    bool _buildingNow = false;
};

const char* WhyNoFire(const stations::BurnerManager& burner);  // uid of an alert and of a hint

}  // namespace world
