#include "game/building/ground/ExtendBuildManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildConstructionsView.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/building/pieces/StartRaftConfiguration.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace building {

ExtendBuildManager::ExtendBuildManager(ExtendBuildManagerNeeds needs) : ExtendBuildManagerNeeds(needs) {
    _mapLocationCreated.Listen(this, [this](const std::string& location, engine::SceneObject&) {
        if (Enter(location)) CreateBuildings();
    });
    _downToSurface.Listen(this, [this](const std::string& location, engine::SceneObject&) { Enter(location); });
    _mapLocationDestroyed.Listen(this, [this](const std::string&) { Leave(); });
    _upToRaft.Listen(this, [this](const std::string&) { Leave(); });
}

bool ExtendBuildManager::Enter(const std::string& location) {
    const auto& keys = engine::MembersOf<NewBuildKey>();
    const auto key = std::ranges::find_if(keys, [&](NewBuildKey each) { return engine::ToText(each) == location; });
    if (key == keys.end()) return false;
    BuildKey = LocationBuildKey = *key;
    return true;
}
void ExtendBuildManager::Leave() { BuildKey = LocationBuildKey = NewBuildKey::Raft_Island; }

void ExtendBuildManager::CreateBuildings() {
    const NewBuildKey key = BuildKey;
    const auto views = _scenes.GetWorld().FindAll<NewBuildView>(engine::Inactive::Include);
    const auto view = std::ranges::find(views, key, &NewBuildView::Key);
    if (view == views.end()) return engine::LogError("build view " + engine::ToText(key) + " wasn't found");
    engine::Inject(_container, (*view)->Object());
    for (engine::SceneObject* left : (*view)->BuildView->Object().Children()) left->Destroy();
    if (!_newBuild.GetAll(key).empty()) return _newBuild.BuildAllAtStart(key);
    for (const StartBuild& each : _startRaftConfiguration.Get(key))
        _newBuild.Build({.Uid = each.BuildUid, .Position = each.GridPosition, .Angle = {0, each.AngleY, 0}}, key);
}

}  // namespace building

SERVICE(building::ExtendBuildManager)
