/*
 * Moves skulls from the player's arms into the saved count of the sanctuary. Take() asks the
 * collector how many are carried, takes off what still fits, and lets Set() bound, save and show
 * the new count. It runs when the player enters the taking place, and the picture is also brought
 * up to date when the base is created.
 */
#include "game/loot/treasures/TreasureReceiver.h"

#include "engine/container/Service.h"
#include "engine/scene/World.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/treasures/SanctuaryImageView.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

#include <algorithm>

namespace loot {

TreasureReceiver::TreasureReceiver(TreasureReceiverNeeds needs) : TreasureReceiverNeeds(std::move(needs)) {
    using worldmap::BaseBuildingEnterPlaceState;
    _enterPlaceActivate.Listen(this, [this](const std::string& place, BaseBuildingEnterPlaceState state) {
        if (place != TAKE_PLACE || state == BaseBuildingEnterPlaceState::NoInteraction) return;
        // With empty arms the place stays active, since the deactivating signal below is not
        // fired.
        if (_collector.GetCurrentCollected() < 1) return;
        Take();
        _enterPlaceDeactivate.Fire();
    });
    _mapLocationCreated.Listen(this, [this](const std::string& location, engine::SceneObject&) {
        if (location == "Loc_Base") ShowOnSanctuary();
    });
}

int TreasureReceiver::GetMax() const { return _extraSettings.MaxReceivedTreasures; }
// The saved number is bounded on reading too, so a limit lowered in the settings holds at once.
int TreasureReceiver::GetReceived() const { return std::min(*_received, GetMax()); }
void TreasureReceiver::Set(int count) {
    *_received = std::min(count, GetMax());
    _received.Save();
    ShowOnSanctuary();
}

void TreasureReceiver::Take() {
    const int carried = _collector.GetCurrentCollected();
    if (carried < 1) return;
    // With 4 carried, 8 received and a limit of 10, 2 are taken and 2 stay in his arms.
    if (const int taken = std::min(carried, GetMax() - GetReceived()); taken > 0) {
        _collector.TakeCollected(taken);
        Set(GetReceived() + taken);
    }
    // Counts the visit, not the skulls.
    _statisticsAdd.Fire("put.treasures", 1);
}
void TreasureReceiver::ShowOnSanctuary() {
    // The view may be absent from the world; the count is saved all the same.
    if (auto* image = _world.Find<SanctuaryImageView>()) image->Show(GetReceived());
}

}  // namespace loot

SERVICE(loot::TreasureReceiver)
