/*
 * Keeps the number of carried skulls and the bound on it, and answers when a treasure is taken.
 * OnTaken() counts first, then shows the message, halts the creator at the bound and reports to
 * statistics and analytics. Changes to the two numbers end in Save(), which writes them and tells
 * the listeners.
 */
#include "game/loot/treasures/TreasuresCollector.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/gunfight/messages/GunFightFlyMessage.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace loot {

TreasuresCollector::TreasuresCollector(TreasuresCollectorNeeds needs) : TreasuresCollectorNeeds(std::move(needs)) {
    // A fresh save has the bound -1 and gets its first one from the settings here.
    if (_value->Max < 0) MakeRoom();
    _treasureResHit.Listen(this, &TreasuresCollector::OnTaken);
}
void TreasuresCollector::MakeRoom() {
    // Leaves room for at least one more: with 5 in the settings and 7 carried the bound becomes 8.
    _value->Max = std::max(_extraSettings.MaxCollectedTreasures, _value->Collect + 1);
    Save();
}
void TreasuresCollector::Save() {
    _value.Save();
    _onChange.Fire(_value->Collect, _value->Max);
}
void TreasuresCollector::Add() {
    // At the bound nothing is saved or signalled.
    if (_value->Collect >= _value->Max) return;
    ++_value->Collect;
    Save();
}
void TreasuresCollector::TakeCollected(int count) {
    // Both numbers sink together, so handing over makes no new room: 3 of 5 less 2 gives 1 of 3,
    // still 2 free. Callers must pass no more than is carried.
    _value->Collect -= count;
    _value->Max -= count;
    Save();
}

void TreasuresCollector::OnTaken(TreasureComponentMarker& treasure) {
    // Comes before the message and the test of the bound, as both need the count with this skull
    // in it.
    Add();
    ShowMessage(treasure);
    // Stopping also removes the treasures laid last; the creator lays none by location again until
    // its ReNew().
    if (_value->Collect >= _value->Max) _creator.Stop();
    // The first one of all counts by itself: it lets treasures lie about in places.
    _statisticsAdd.Fire(_statistics.GetEntry("take.treasure").Total > 0 ? "take.treasure2" : "take.treasure", 1);
    _analytics.SendTreasureCollect(world::MapLocationManager::CurrentLocation);
}
void TreasuresCollector::ShowMessage(const TreasureComponentMarker& treasure) {
    constexpr float readable = 2;  // metres: right before his eyes the words would fill the picture
    const auto original = _resources.GetPrefab(app::ResourceFolders::Windows, "SkullMessage");
    // Without the template only the message is missing; the skull has been counted already.
    if (!original) return;
    const engine::Vector3 place = treasure.GetTransform().Position();
    auto* message = engine::Instantiate(original->Object(), {.Position = place}).Get<gunfight::GunFightFlyMessage>();
    // Half size at 1 metre, full size from 2 metres on.
    const float size = std::min(1.f, engine::Distance(place, _movement.CameraPosition()) / readable);
    message->GetTransform().SetLocalScale(engine::Vector3::One() * size);
    // A treasure's own message is a localization key; without one the text is the common word with
    // the numbers, such as 3/5.
    message->Set(treasure.Message.empty() ? engine::Format("{0}: {1}/{2}", _localization.Get("SkullMessage", "Txt"),
                                                           _value->Collect, _value->Max)
                                          : _localization.Get(treasure.Message),
                 _movement.GetTransform());
}

}  // namespace loot

SERVICE(loot::TreasuresCollector)
