/*
 * Takes wear from one randomly picked piece of equipment whenever the damage signal comes with its
 * flag set. The listener set up in the constructor calls Wear, which changes the cell, reports a
 * break and then notifies the storage.
 */
#include "game/actions/weapons/ArmorDamage.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/craft/station/EffectsForItem.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Item.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/alerts/AlertSignals.h"

namespace actions {

ArmorDamage::ArmorDamage(app::Damage& damage, items::PlayerBackpacksManager& backpacks, ui::AlertsShow& alertsShow,
                         ads::AnalyticsRaft& analytics, engine::Random& random)
    : _backpacks(backpacks), _alertsShow(alertsShow), _analytics(analytics), _random(random) {
    damage.Listen(this, [this](bool isActive, const std::string&, int) {
        if (isActive) Wear();
    });
}
void ArmorDamage::Wear() {
    items::IStorage& worn = _backpacks.GetEquipmentStorage();
    std::vector<items::Cell*> whole;
    for (items::Cell& each : worn.Cells())
        if (each.Thing && each.Durability > 0) whole.push_back(&each);
    // Broken things were left out above, so a blow costs nothing when all that is worn is broken,
    // or nothing is worn.
    if (whole.empty()) return;
    items::Cell& cell = *_random.Pick(whole);
    // A mender's clothes last longer than they are durable: a part of the blows leaves no mark.
    const float lasts = static_cast<float>(craft::EffectsForItem::GetDurability(*cell.Thing)) /
                        static_cast<float>(cell.Thing->Durability);
    // With a durability of 100 raised to 150, lasts is 1.5. A number between 0 and 1.5 is above 1
    // a third of the time, so only two blows in three wear the thing. At 1 or less, every blow
    // does.
    if (lasts > 1 && _random.Float(0, lasts) > 1) return;
    cell.UseItem(_alertsShow);
    if (cell.IsBroken()) _analytics.ArtefactBroken(cell.Thing->Uid.Uid, cell.Rare, cell.Stars);
    // Fired after the wear, so that listeners find the new state of the cell.
    worn.Fire();
}

}  // namespace actions

SERVICE(actions::ArmorDamage)
