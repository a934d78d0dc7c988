#include "game/markers/texts/TextMarkerControllers.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/backpack/PlayerBackpacksManager.h"

namespace markers {

void TutorialPickAxeMarker::Show(TextMarkerComponent& label, bool shown) {
    const items::ThingType pickAxe{"PickAxe"};
    if (shown && (_backpacks.GetInventoryWithBags().GetFirstCellWithItem(pickAxe) ||
                  _backpacks.GetBelt().GetFirstCellWithItem(pickAxe)))
        return;
    label.Show(shown, APPEARANCE_TIME);
}

WatchDisappearController::WatchDisappearController(actions::Movement& player, ads::AnalyticsRaft& analytics)
    : _player(&player), _analytics(analytics) {}

void WatchDisappearController::Show(TextMarkerComponent& label, bool shown) {
    if (_currentComponent.Get() != &label) {
        if (_currentComponent && _isShowNow) Fade(false);
        _currentComponent = dynamic_cast<DisappearTextMarkerComponent*>(&label);
        _isShowNow = false;
    }
    _isShow = shown;
    if (!shown && _isShowNow) Fade(false);
}

void WatchDisappearController::Tick() {
    if (!_isShow || !_currentComponent || !_player) return;
    const float distance = engine::Distance(_player->Position(), _currentComponent->GetTransform().Position());
    const bool inRange = _currentComponent->NearDistance <= distance && distance < _currentComponent->FarDistance;
    if (inRange != _isShowNow) Fade(inRange);
}
void WatchDisappearController::Fade(bool in) {
    _isShowNow = in;
    _currentComponent->Show(in, _currentComponent->AppearTime);
    if (in && !std::exchange(_alreadyShow, true)) _analytics.ShowTextMarker(_currentComponent->Uid());
}

}  // namespace markers

SERVICE(markers::TutorialPickAxeMarker)
SERVICE(markers::WatchDisappearController)
