#include "game/offers/daily/DailyRewardIconManager.h"

#include "engine/scene/ComponentType.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/menus/rateus/RateUsController.h"
#include "game/offers/daily/DailyRewardsState.h"
#include "game/player/hud/HudSignals.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace offers {

class DailyRewardsWindowManager;

DailyRewardIconManager::DailyRewardIconManager(DailyRewardIconView* view, DailyRewardIconManagerNeeds needs)
    : Extends(view), DailyRewardIconManagerNeeds(needs) {
    _rateUs.ShowCounterObservable().Watch(this, [this](int) { Refresh(); });
    _state.AvailableRewardsCounter().OnChange(this, [this](int) { Refresh(); });
    _onInterfaceInitialized.Listen(this, [this] {
        if (!_isOffered && CanShow()) _isOffered = true, Offer();
    });
}
void DailyRewardIconManager::Offer() {
    _sequencer.AddSoon([this](bool isInTime) {
        if (isInTime) _windows.Window<DailyRewardsWindowManager>().Fire();
    });
}
bool DailyRewardIconManager::CanShow() const {
    return *_state.AvailableRewardsCounter() > 0 && _rateUs.ShowCounter() > 0;
}
void DailyRewardIconManager::Refresh() {
    if (_view) _view->Button().Object().SetActive(CanShow());
}
void DailyRewardIconManager::Listen() {
    _view->Button().Listen({this, [this] {
                                if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons))
                                    _windows.Window<DailyRewardsWindowManager>().Fire();
                            }});
}

}  // namespace offers

COMPONENT(offers::DailyRewardIconView)
SERVICE(offers::DailyRewardIconManager)
