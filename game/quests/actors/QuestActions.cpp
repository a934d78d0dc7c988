#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildConstructionComponent.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/enemies/spawning/MapLocationEnemySpawner.h"
#include "game/enemies/spawning/MapLocationKilledEnemiesSaver.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/MapLocationFreeResourcesManager.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/markers/points/InteractivePointsActivationService.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/npc/spawning/NpcSpawnSystem.h"
#include "game/npc/spawning/NpcView.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/quests/actors/IQuestAction.h"
#include "game/quests/actors/QuestActorSystem.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/doors/WorldDoorsManager.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace quests {
namespace {

const std::string& Here() { return world::MapLocationManager::CurrentLocation; }

}  // namespace

template <class T, EActionType Kind>
class AQuestAction : public engine::Implements<IQuestAction> {
public:
    EActionType Type() const final { return Kind; }
    bool Act(engine::SceneObject& target) final {
        T* component = target.Get<T>();
        return component && ActInternal(*component);
    }
    bool Init(engine::SceneObject& target) final {
        T* component = target.Get<T>();
        return component && InitInternal(*component);
    }

private:
    virtual bool ActInternal(T& target) = 0;
    virtual bool InitInternal(T& target) {
        target.Object().SetActive(false);
        return true;
    }
};

class SetActiveTrueAction final : public AQuestAction<engine::Transform, EActionType::SetActiveTrue> {
    bool ActInternal(engine::Transform& target) override {
        target.Object().SetActive(true);
        return true;
    }
};

// --- Enemies and people ---

struct SpawnEnemyActionNeeds {
    using FromContainer = void;
    engine::Lazy<enemies::MapLocationEnemySpawner> _spawner;
    enemies::MapLocationKilledEnemiesSaver& _killed;
    enemies::IndependentEnemyCollector& _living;
};
// The enemy's place stays switched off, so that only the quest brings the enemy: while the player walks there, and not
// after it was killed.
class SpawnEnemyAction final : public AQuestAction<enemies::EnemyPlace, EActionType::SpawnEnemy>,
                               SpawnEnemyActionNeeds {
public:
    explicit SpawnEnemyAction(SpawnEnemyActionNeeds needs) : SpawnEnemyActionNeeds(std::move(needs)) {}

private:
    bool ActInternal(enemies::EnemyPlace& place) override {
        const engine::SceneObject* around = place.Object().Parent();
        if (around && !around->ActiveInScene()) return false;
        const engine::Vector3 at = place.GetTransform().Position();
        if (_killed.IsEnemyKilled(Here(), at) || _living.TryGet(place.EnemyInstanceId)) return true;
        engine::SceneObject* enemy = _spawner->TryCreate(place);
        if (!enemy) return false;
        _killed.AddEnemy(Here(), at);
        if (const auto* group = place.Get<EnemyGroup>()) enemy->GetOrAdd<EnemyGroup>().Uid = group->Uid;
        return true;
    }
};

class SpawnNpcAction final : public AQuestAction<npc::NpcView, EActionType::SpawnNpc> {
public:
    explicit SpawnNpcAction(npc::NpcSpawnSystem& people) : _people(people) {}

private:
    bool ActInternal(npc::NpcView& person) override {
        person.Object().SetActive(true);
        _people.AddNpc(person);
        return true;
    }
    npc::NpcSpawnSystem& _people;
};

// --- Things ---

class ActivateInteractiveTargetAction final
    : public AQuestAction<markers::InteractiveTarget, EActionType::ActivateInteractiveTarget> {
public:
    explicit ActivateInteractiveTargetAction(markers::InteractivePointsActivationService& points) : _points(points) {}

private:
    bool ActInternal(markers::InteractiveTarget& target) override {
        target.Object().SetActive(true);
        _points.ActivatePoint(target.Uid());
        return true;
    }
    markers::InteractivePointsActivationService& _points;
};

class ActivateDropContainerAction final
    : public AQuestAction<loot::DropContainerComponent, EActionType::ActivateDropContainer> {
public:
    explicit ActivateDropContainerAction(loot::IDropGenerator& drops) : _drops(drops) {}

private:
    bool ActInternal(loot::DropContainerComponent& container) override {
        container.Object().SetActive(true);
        container.SetEnabled(true);
        _drops.Generate(container, Here());
        return true;
    }
    loot::IDropGenerator& _drops;
};

class ActivateFreeResAction final : public AQuestAction<loot::FreeResComponentMarker, EActionType::ActivateFreeRes> {
public:
    explicit ActivateFreeResAction(loot::MapLocationFreeResourcesManager& things) : _things(things) {}

private:
    bool ActInternal(loot::FreeResComponentMarker& thing) override {
        const bool isThere = _things.CreateResource(Here(), thing);
        thing.Object().SetActive(isThere);
        return isThere;
    }
    loot::MapLocationFreeResourcesManager& _things;
};

class ActivateResourceAction final : public AQuestAction<loot::ResComponentMarker, EActionType::ActivateResource> {
public:
    explicit ActivateResourceAction(loot::MapLocationResourcesManager& nodes) : _nodes(nodes) {}

private:
    bool ActInternal(loot::ResComponentMarker& node) override {
        node.Object().SetActive(true);
        _nodes.CreateResources(Here(), {&node});
        return true;
    }
    loot::MapLocationResourcesManager& _nodes;
};

class ActivateWorldDoorAction final : public AQuestAction<world::WorldDoorComponent, EActionType::ActivateWorldDoor> {
public:
    explicit ActivateWorldDoorAction(world::WorldDoorsManager& doors) : _doors(doors) {}

private:
    bool ActInternal(world::WorldDoorComponent& door) override {
        door.Object().SetActive(true);
        _doors.SetActive(door.Uid);
        return true;
    }
    bool InitInternal(world::WorldDoorComponent& door) override {  // it stands there, and is shut
        door.Object().SetActive(true);
        return true;
    }
    world::WorldDoorsManager& _doors;
};

// --- What somebody builds there ---

struct BuildConstructionActionNeeds {
    using FromContainer = void;
    building::INewBuild& _newBuild;
    building::NewConstructions& _constructions;
    world::MapLocationCreated& _created;
};
class BuildConstructionAction final
    : public AQuestAction<building::NewBuildConstructionComponent, EActionType::BuildConstruction>,
      BuildConstructionActionNeeds {
public:
    explicit BuildConstructionAction(BuildConstructionActionNeeds needs) : BuildConstructionActionNeeds(needs) {
        _created.Listen(this, [this](const std::string&, engine::SceneObject& root) {
            _view = root.GetBelow<building::NewBuildView>(engine::Inactive::Include);
        });
    }

private:
    bool InitInternal(building::NewBuildConstructionComponent& placeholder) override {
        placeholder.Object().SetActive(false);
        return placeholder.HasConstruction = ActivateExist(placeholder, false);
    }
    bool ActInternal(building::NewBuildConstructionComponent& placeholder) override {
        if (!_view || !_constructions.Get(placeholder.ConstructionUid)) return false;
        if (placeholder.HasConstruction) return ActivateExist(placeholder, true);
        const engine::Transform& at = placeholder.GetTransform();
        building::NewBuildValue value;
        value.Uid = placeholder.ConstructionUid;
        value.Position = at.Position();
        value.Angle = at.EulerAngles();
        _newBuild.Build(value, _view->Key);
        return true;
    }
    // Shows or hides a piece that stands there since an earlier visit. A hidden one has no sign, so nobody can use it.
    bool ActivateExist(const building::NewBuildConstructionComponent& placeholder, bool isActive) {
        if (!_view) return false;
        for (const building::NewBuildFullValue& each : _newBuild.GetAllBuildings(_view->Key)) {
            if (!each.Object || !building::NewBuildSettings::IsSameBuild(placeholder, *each.Value)) continue;
            auto* sign = each.Object->Get<world::LocationInteractionObject>();
            if (sign && !isActive) sign->Destroy();
            each.Object->SetActive(isActive);
            return true;
        }
        return false;
    }
    engine::Ref<building::NewBuildView> _view;
};

class QuestActorInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<SetActiveTrueAction>();
        Bind<SpawnEnemyAction>();
        Bind<SpawnNpcAction>();
        Bind<ActivateInteractiveTargetAction>();
        Bind<ActivateDropContainerAction>();
        Bind<ActivateFreeResAction>();
        Bind<ActivateResourceAction>();
        Bind<BuildConstructionAction>();
        Bind<ActivateWorldDoorAction>();
        Bind<QuestActorSystem>().AtStart();
    }
};

}  // namespace quests

SERVICE(quests::SetActiveTrueAction)
SERVICE(quests::SpawnEnemyAction)
SERVICE(quests::SpawnNpcAction)
SERVICE(quests::ActivateInteractiveTargetAction)
SERVICE(quests::ActivateDropContainerAction)
SERVICE(quests::ActivateFreeResAction)
SERVICE(quests::ActivateResourceAction)
SERVICE(quests::BuildConstructionAction)
SERVICE(quests::ActivateWorldDoorAction)
INSTALLER_OF("Game", quests::QuestActorInstaller)
