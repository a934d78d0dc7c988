#include "game/loot/dormant/IslandResources.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/Movement.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/ui/alerts/AlertSignals.h"

#include <algorithm>
#include <numeric>

namespace loot {

void SpawningResOnIslandManager::Create(const std::string& island, EnvironmentModel& environment) {
    Destroy();
    const ResOnIslandModel* row = engine::FindBy(_table.Res, &ResOnIslandModel::IslandIndex, island);
    if (!row) return engine::LogError("nothing is told to lie on the islet " + island);
    const int places = static_cast<int>(environment.PlacesForResources.size());
    const std::size_t count = std::min(row->Resources.size(), environment.PlacesForResources.size());
    _island = island;
    SavedResources& saved = (*_saved)[island];
    saved.Used.resize(count);
    const std::int64_t now = _clock.UtcTicks() / engine::Clock::TicksPerSecond;
    if (saved.DestroyTime && now - saved.DestroyTime >= row->TimeLive * 60) {
        saved.DestroyTime = 0;
        std::ranges::fill(saved.Used, 0);
    }
    for (std::size_t i = 0; i < count; ++i) {
        if (saved.Places.size() <= i) saved.Places.push_back(FreePlace(saved.Places, places));
        const IslandRes& res = row->Resources[i];
        engine::SceneObject* made = Put(res.Type, *environment.PlacesForResources[saved.Places[i] % places]);
        _slots.push_back({.Object = made, .Row = &res});
        if (!made) continue;
        made->SetActive(saved.Used[i] < res.SummaryResForTake);
        if (made->Active())
            _markers.Add({.Root = made, .OnClick = {this, [this, i] { Tap(i); }}, .Icon = "Minimap_icon_dropcontainer"},
                         false, 1.25f);
    }
    for (std::size_t i = 0; i < std::min(row->Trees.size(), environment.PlacesForTrees.size()); ++i)
        _trees.emplace_back(Put(row->Trees[i], *environment.PlacesForTrees[i]));
    _saved.Save();
}
int SpawningResOnIslandManager::FreePlace(const std::vector<int>& taken, int count) {
    std::vector<int> free(count);
    std::iota(free.begin(), free.end(), 0);
    std::erase_if(free, [&](int place) { return std::ranges::count(taken, place) > 0; });
    return _random.Pick(free);
}
engine::SceneObject* SpawningResOnIslandManager::Put(const std::string& name, engine::Transform& place) {
    constexpr float reach = 50, intoGround = 0.1f;
    engine::World& world = place.GetWorld();
    const auto original = world.Get<engine::Resources>().Get<engine::Template>(name);
    if (!original) return nullptr;
    const engine::Hit ground = world.Get<engine::Physics>().Ray({place.Position(), -engine::Vector3::Up()},
                                                                {.Length = reach, .Triggers = false});
    return &engine::Instantiate(
        original->Object(), {.Parent = &place.Object(),
                             .Position = ground ? ground.Point - engine::Vector3::Up() * intoGround : place.Position(),
                             .Rotation = engine::Quaternion::Euler(0, _random.Float(0, 360), 0)});
}
void SpawningResOnIslandManager::Destroy() {
    for (const Slot& each : std::exchange(_slots, {}))
        if (each.Object) _markers.Delete(*each.Object), each.Object->Destroy();
    for (const auto& each : std::exchange(_trees, {}))
        if (each) each->Destroy();
}

// --- They are taken ---

void SpawningResOnIslandManager::Tap(std::size_t index) {
    constexpr float near = 2, turning = 0.5f;
    const Slot& slot = _slots[index];
    if (!slot.Object) return;
    const items::ThingUse tool = slot.Row->Tools;
    if (tool != items::ThingUse::None && !_backpacks.GetInventoryWithBags().GetFirstItem(tool))
        return _alertsShow.Fire(engine::ToText(tool));
    engine::Transform& place = slot.Object->GetTransform();
    if ((place.Position() - _player.GetTransform().Position()).Length() <= near) return Hit(index);
    _autoMove.Fire(&place, near, turning, {this, [this, index] { Hit(index); }});
}
void SpawningResOnIslandManager::Hit(std::size_t index) {
    if (index >= _slots.size() || !_slots[index].Object) return;
    Slot& slot = _slots[index];
    if (slot.Row->Tools != items::ThingUse::None) _activities.PressButton(0);
    if (++slot.Hits < slot.Row->HitsForTake) return;
    slot.Hits = 0;
    Yield(index);
}
void SpawningResOnIslandManager::Yield(std::size_t index) {
    const Slot& slot = _slots[index];
    SavedResources& saved = (*_saved)[_island];
    if (saved.Used[index] >= slot.Row->SummaryResForTake || slot.Row->Drops.empty()) return;
    int draw = 0;
    for (const DropsInRes& each : slot.Row->Drops) draw += each.Probality;
    draw = _random.Int(0, draw);
    const auto drop =
        std::ranges::find_if(slot.Row->Drops, [&](const DropsInRes& each) { return (draw -= each.Probality) < 0; });
    items::AddItemData found{.Items = {drop->Item, _random.IntUpTo(drop->Min, drop->Max)},
                             .Placement = "PickupResOnIsland"};
    _addItemGroup.Fire(found);
    if (++saved.Used[index] == slot.Row->SummaryResForTake) {
        if (!saved.DestroyTime) saved.DestroyTime = _clock.UtcTicks() / engine::Clock::TicksPerSecond;
        _markers.Delete(*slot.Object);
        slot.Object->SetActive(false);
    }
    _saved.Save();
}

}  // namespace loot

COMPONENT(loot::EnvironmentModel)
SERVICE(loot::SpawningResOnIslandManager)
