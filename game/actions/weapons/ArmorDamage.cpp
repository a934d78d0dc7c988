#include "game/actions/weapons/ArmorDamage.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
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
    if (whole.empty()) return;
    items::Cell& cell = *_random.Pick(whole);
    cell.UseItem(_alertsShow);
    if (cell.IsBroken()) _analytics.ArtefactBroken(cell.Thing->Uid.Uid, cell.Rare, cell.Stars);
    worn.Fire();
}

}  // namespace actions

SERVICE(actions::ArmorDamage)
