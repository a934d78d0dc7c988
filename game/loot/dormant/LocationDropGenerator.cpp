#include "game/loot/dormant/LocationDropGenerator.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/world/objects/HouseComponent.h"

#include <algorithm>

namespace loot {

void LocationDropGenerator::Generate(engine::SceneObject& root, const std::string& location) {
    const auto row = std::ranges::find_if(
        _data.Data, [&](const auto& each) { return engine::Contains(root.Name(), each.LocationName); });
    if (row == _data.Data.end() || row->Houses.empty())
        return engine::LogError("no houses are told for " + root.Name());
    bool isKnown = false;
    for (engine::Transform* each : root.GetAllBelow<engine::Transform>()) {
        const DropGeneratorContainerSaveValue* saved = _saver.GetContainer(location, each->Object());
        if (!saved || each->Get<DropContainerComponent>()) continue;
        isKnown = true;
        each->Object().Add<DropContainerComponent>().Uid = saved->Uid;
    }
    if (!isKnown) Choose(root, row->Houses);
    _generator.Generate(root, location);
}

void LocationDropGenerator::Choose(engine::SceneObject& root,
                                   const std::vector<LocationDropData::HouseDropValue>& houses) {
    std::vector<world::HouseComponent*> free = root.GetAllBelow<world::HouseComponent>();
    for (const LocationDropData::HouseDropValue& each : houses) {
        const world::HouseValue* kind = engine::FindBy(_data.Houses, &world::HouseValue::HouseType, each.HouseType);
        if (!kind || kind->DropUids.empty()) continue;
        auto house = free.end();
        for (const std::string& name : kind->HouseNames)
            if (house == free.end())
                house =
                    std::ranges::find_if(free, [&](const auto* one) { return engine::Contains(one->Name(), name); });
        if (house == free.end()) {
            engine::LogError(root.Name() + " has no house left for " + engine::ToText(each.HouseType));
            continue;
        }
        for (int i = 0; i < each.UniqueQuantity; ++i) Place((*house)->Object(), _random.Pick(kind->DropUids));
        free.erase(house);
    }
    for (const LocationDropData::SimpleDrop& each : houses.front().SimpleDrops)
        for (int i = 0; i < each.Quantity; ++i) Place(root, each.DropUid);
}

void LocationDropGenerator::Place(engine::SceneObject& within, const std::string& uid) {
    std::vector<engine::SceneObject*> fitting;
    for (const engine::Transform* each : within.GetAllBelow<engine::Transform>()) {
        const auto holds = [&](const LocationDropData::DropPrefabs& kind) {
            return engine::Contains(each->Object().Name(), kind.Prefab) && std::ranges::count(kind.DropUids, uid);
        };
        if (!each->Get<DropContainerComponent>() && std::ranges::any_of(_data.Prefabs, holds))
            fitting.push_back(&each->Object());
    }
    if (!fitting.empty()) _random.Pick(fitting)->Add<DropContainerComponent>().Uid = uid;
}

}  // namespace loot
