#include "game/quests/treasures/QuestTreasures.h"

#include "engine/container/Service.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/scenery/FinderInteractionObjects.h"
#include "game/quests/treasures/TutorialTreasurePlace.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace quests {

int QuestTreasures::Wish::Open() const {
    return Quest.IsIn(ModernQuestState::Run) ? Quest.SaveValue->Remaining.at(Step).Count : 0;
}
bool QuestTreasures::Wish::IsNext() const {
    const auto& steps = Quest.SaveValue->Remaining;
    return std::ranges::find_if_not(steps, &Condition::IsDone) == steps.begin() + Step;
}

QuestTreasures::QuestTreasures(QuestTreasuresNeeds needs) : QuestTreasuresNeeds(needs) {
    _created.Listen(this, &QuestTreasures::OnArrive);
    _downToSurface.Listen(this, &QuestTreasures::OnArrive);
    _treasureResHit.Listen(this, [this](loot::TreasureComponentMarker&) {
        _later.In(this, 0, &QuestTreasures::Refresh);  // it is counted by then
    });
    _conditionComplete.Listen(this,
                              [this](const FullInfoQuest&, int) { _later.In(this, 0, &QuestTreasures::ShowAll); });
}

void QuestTreasures::LayOut(const FullInfoQuest& quest, int step, std::vector<std::string> places, int atOnce) {
    Want({quest, step, std::move(places), atOnce});
}
void QuestTreasures::Bring(const FullInfoQuest& quest, int step) { Want({quest, step, {}, 1}); }
void QuestTreasures::Want(Wish wish) {
    std::erase_if(_wishes, [&](const Wish& each) {
        return each.Quest.Uid() == wish.Quest.Uid() && each.Step == wish.Step && each.Places == wish.Places;
    });
    _wishes.push_back(std::move(wish));
    Refresh();
}

void QuestTreasures::OnArrive(const std::string& location, engine::SceneObject&) {
    Refresh();
    if (location == "Loc_Base" && _collector.GetCurrentCollected() > 0) _statisticsAdd.Fire("return.with.skull", 1);
}
void QuestTreasures::Refresh() {
    ShowAll();
    for (const Wish& wish : std::vector(_wishes))
        if (wish.Places.empty() && wish.Open() > 0 && _collector.GetCurrentCollected() < 1) GiveOne();
    std::erase_if(_wishes, [](const Wish& wish) { return wish.Open() < 1; });
}

// --- Those that lie there ---

void QuestTreasures::ShowAll() {
    for (const Wish& wish : std::vector(_wishes))
        if (!wish.Places.empty()) Show(wish);
}
void QuestTreasures::Show(const Wish& wish) {
    const int open = wish.Open(), all = static_cast<int>(wish.Places.size());
    int missing = std::min(open, wish.AtOnce);
    for (const std::string& place : wish.Places) missing -= Lying(place) != nullptr;
    for (int i = std::max(0, all - open); i < all && missing > 0; ++i)
        if (!Lying(wish.Places[i]) && Lay(wish.Places[i])) --missing;

    const std::string* next = nullptr;
    for (const std::string& place : wish.Places) {
        const bool isThere = open > 0 && Lying(place);
        isThere ? _signs.SetMarkerWait(place) : _signs.RemoveMarkerWait(place);
        if (isThere && !next) next = &place;
    }
    if (next && wish.IsNext())
        _points.FindAndShowPointer({.Uid = "Skull." + *next, .Quest = wish.Quest.Uid()});
    else
        _points.StopShow(wish.Quest.Uid());
}
engine::SceneObject* QuestTreasures::Lying(const std::string& place) const {
    for (const auto& [at, skull] : _laid)
        if (at == place && skull && skull->Active()) return skull.Get();
    return nullptr;
}
bool QuestTreasures::Lay(const std::string& place) {
    std::erase_if(_laid, [&](const auto& each) { return !each.second || each.first == place; });
    for (const TutorialTreasurePlace* each : _world.FindAll<TutorialTreasurePlace>()) {
        if (each->Uid != place) continue;
        auto& spot = each->Object().GetOrAdd<loot::TreasurePlace>();
        spot.InGivenPlace = true;
        engine::SceneObject* skull =
            _creator.CreateInPlace(each->Treasure, world::MapLocationManager::CurrentLocation, spot);
        if (!skull) return false;
        skull->GetOrAdd<QuestPoint>().SetUid("Skull." + place);
        _laid.emplace_back(place, skull);
        _collector.MakeRoom();
        return true;
    }
    return false;
}

// --- Those in his arms ---

void QuestTreasures::GiveOne() {
    _collector.MakeRoom();
    _collector.Add();
}

}  // namespace quests

SERVICE(quests::QuestTreasures)
