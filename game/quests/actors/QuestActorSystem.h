#pragma once
#include "engine/container/Requests.h"
#include "game/framework/utilities/AObjectPool.h"
#include "game/quests/actors/QuestObject.h"

namespace enemies {
class IndependentEnemyCollector;
}
namespace framework {
class AsyncActions;
}
namespace world {
struct DownToSurface;
struct IslandSpawned;
struct MapLocationCreated;
struct UpToRaft;
}  // namespace world

namespace quests {

struct FullInfoQuest;
struct IModernQuestSaver;
struct IQuestAction;
struct ModernQuestConditionComplete;
struct ModernQuestStart;

template <class T>
struct QuestObjectPool final : framework::AObjectPool<std::string, T> {
    std::string GetKey(const T& component) const override { return component.Uid(); }
};

struct QuestActorSystemNeeds {
    using FromContainer = void;
    engine::World& _world;
    IModernQuestSaver& _saver;
    engine::All<IQuestAction> _actions;
    framework::AsyncActions& _asyncActions;
    enemies::IndependentEnemyCollector& _enemies;
    ModernQuestStart& _start;
    ModernQuestConditionComplete& _conditionComplete;
    world::MapLocationCreated& _created;
    world::IslandSpawned& _islandSpawned;
    world::DownToSurface& _downToSurface;
    world::UpToRaft& _upToRaft;
};

// Changes the scene as running quests ask: what their steps name comes or goes, spread over some frames.
class QuestActorSystem final : public engine::Implements<engine::IInitializable>, QuestActorSystemNeeds {
public:
    explicit QuestActorSystem(QuestActorSystemNeeds needs);
    void Initialize() override;
    void InitQuestObjects();  // all as it is without quests; then what those that run have brought

private:
    void AddFrom(engine::SceneObject& root);
    void SetUp(const FullInfoQuest& quest);
    void SetUp(const std::string& uid, int left);  // things or enemies that the step still wants
    int CountEnemies(QuestObject& object) const;   // that live
    void Remove(engine::SceneObject& object);
    IQuestAction* ActionOf(EActionType type) const;
    QuestObjectPool<QuestObject> _uidToObjects;
    QuestObjectPool<AntiQuestObject> _uidToAntiObjects;
};

}  // namespace quests
