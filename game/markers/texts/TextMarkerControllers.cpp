#include "game/markers/texts/TextMarkerControllers.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Item.h"
#include "game/stations/burner/BurnerManager.h"

#include <algorithm>

namespace markers {

void TutorialPickAxeMarker::Show(TextMarkerComponent& label, bool shown) {
    const auto hasOne = [](const items::StackContainer& bag) {
        return std::ranges::any_of(bag.Cells(), [](const items::Cell& cell) {
            return cell.Thing && cell.Thing->Group == items::ThingGroup::Pickaxe;
        });
    };
    label.Show(shown && !hasOne(_backpacks.GetInventoryWithBags()) && !hasOne(_backpacks.GetBelt()), APPEARANCE_TIME);
}

void HungryBurnerMarker::Show(TextMarkerComponent& label, bool shown) {
    label.Show(shown && _burner.GetCurrentFuel() == 0, APPEARANCE_TIME);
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
SERVICE(markers::HungryBurnerMarker)
SERVICE(markers::WatchDisappearController)
