#include "game/loot/points/ResourcesManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/physics/Body.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/framework/tables/Table.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionSignals.h"

#include <algorithm>

namespace loot {

const ResourcesDataBase::Resource* ResourcesDataBase::Find(const std::string& uid) const {
    return engine::FindBy(_resources, &Resource::Uid, uid);
}

void ResourcesId::Inject(ResourcesManager* manager) { manager->Register(*this); }
void ResourcesId::Show(bool isFull) {
    Full->SetActive(isFull);
    Empty->SetActive(!isFull);
}

void ResourcesManager::Take(ResourcesId& point, items::ThingUse use) {
    const auto known =
        std::ranges::find(_points, &point, [](const ResourceInstance& each) { return each.Point.Get(); });
    const ResourcesDataBase::Resource* row = _table.Find(point.Resource);
    if (known == _points.end() || !row || known->Time >= 0 || use != row->Types) return;
    if (++known->Blows < row->Health) return;
    known->Blows = 0;
    known->Time = _clock.Game() + row->Refresh;
    point.Show(false);
    _container->Put(_items.Get(row->Item)->Uid, _random.IntUpTo(row->Min, row->Max));
}
void ResourcesManager::Step() {
    constexpr int every = 10;  // frames
    if (++_step % every) return;
    std::erase_if(_points, [](const ResourceInstance& each) { return !each.Point; });
    for (ResourceInstance& each : _points) {
        if (each.Time < 0 || each.Time >= _clock.Game()) continue;
        each.Time = -1;
        each.Point->Show(true);
    }
}

void Explosion::Boom() {
    constexpr float aside = 20, away = -40;
    const std::vector<engine::Body*> bodies = Object().GetAllBelow<engine::Body>();
    if (bodies.empty() || !Enabled()) return;
    for (engine::Body* each : bodies) {
        each->SetKinematic(false);
        each->SetGravity(true);
        each->Push({_random->Float(-aside, aside), _random->Float(-aside, aside), away});
    }
    SetEnabled(false);
    _interactionEnable->Fire("VodkaBox1");
}

}  // namespace loot

COMPONENT(loot::ResourcesId)
COMPONENT(loot::Explosion)
TABLE(loot::ResourcesDataBase, "ResourcesDataBase")
SERVICE(loot::ResourcesManager)
