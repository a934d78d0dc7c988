#include "game/world/flight/FlyButton.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/windows/BackSignals.h"
#include "game/world/flight/FlyButtonManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallManager.h"

namespace world {

using app::BlockMechanicsService, app::EMechanic;

FlyButtonHint::FlyButtonHint(ui::OnBackWindow& onBackWindow, app::StatisticsHappened& happened,
                             framework::IDataService& store)
    : _store(store) {
    happened.Listen(this, [this](const std::string& key, int) { _hasFed |= key == "burn.fuel"; });
    onBackWindow.Listen(this, &FlyButtonHint::OnClosed);
}
void FlyButtonHint::OnClosed(const std::string& window) {
    if (window != "Burner" || !std::exchange(_hasFed, false)) return;
    if (FlyManager::IsFly() || FlyManager::FlyTime < 1 || BlockMechanicsService::IsBlocked(EMechanic::ThingOffers))
        return;
    const int count = _store.AddInt(SAVE_KEY);
    _store.Save();
    _isNeedShow |= count < 4;
}

void FlyButton::Update() {
    const double now = _needs->_clock.Real();
    if (now < _timer) return;
    _timer = now + 0.2;

    const bool isOpen = !BlockMechanicsService::IsBlocked(EMechanic::RaftTakeOff | EMechanic::RaftLanding);
    _look->SetActive(isOpen);
    if (!isOpen) return;
    const bool isAway = IsOut() && !IsBeside(), lacksFire = !IsOut() && FlyManager::IsFuelEnd;
    const bool canReach = !isAway && !building::ReplaceSignals::IsReplace && !MapLocationManager::IsBaseNow;
    SetBlocked(!canReach || lacksFire);
    _hint->Object().SetActive(isAway || (canReach && lacksFire));
    Set(FlyManager::IsFly());
    _timeBlock->SetActive(FlyManager::FlyTime > 0);
    _time->SetText(FlyManager::FlyTime > 0 ? framework::TimeUtil::GetHMS(*FlyManager::FlyTime) : "");
    if (!IsBlocked() && _needs->_flyButtonHint.IsNeedHintNow()) {
        _hint->SetUid("FlyNow");
        _hint->Click();
    }
}

bool FlyButton::IsOut() const { return _needs->_movement && _needs->_movement->IsOutRaftNow(); }
// It may rest on a rock or on trees, and its deck out of his reach.
bool FlyButton::IsBeside() const {
    constexpr float near = 15;  // metres from its middle
    return IsOut() && FlyManager::IsOnSand && !RecallManager::OnSurface &&
           Distance(_needs->_movement->Position(), *FlyManager::Position) < near;
}

void FlyButton::SetBlocked(bool state) {
    if (state != IsBlocked()) UISimpleButton::SetBlocked(state);
    if (state) _hint->SetUid(IsOut() ? "OnlyOnRaft" : WhyNoFire(_needs->_burnerManager));
    _look->Child("Key")->Get<engine::Text>()->SetAlpha(state ? 0.4f : 1);  // as its pictures
}
void FlyButton::Set(bool flies) {
    _enabled->SetActive(flies);
    _disabled->SetActive(!flies);
}
void FlyButton::Click() {
    if (!_look->Active()) return _needs->_alertsShow.Fire("Lever.NotYet");
    if (IsBlocked()) return UISimpleButton::Click();  // which tells him so
    if (_needs->_fallInsurance.IsReturning() || BlockMechanicsService::IsBlocked(EMechanic::HudButtons)) return;
    if (IsBeside()) return _needs->_onRaft.SetOnFreePosition();
    if (FlyManager::IsFuelEnd) return;
    GetWorld().Get<ui::InterfaceSounds>().Play("Click");
    FlyManager::SetIsFly(!FlyManager::IsFly());
    Set(FlyManager::IsFly());
    _needs->_statisticsAdd.Fire("fly.switcher.click", 1);
}

}  // namespace world

SERVICE(world::FlyButtonHint)
COMPONENT(world::FlyButton)
