#include "game/quests/actors/QuestActorSystem.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/framework/routines/AsyncActions.h"
#include "game/quests/actors/IQuestAction.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace quests {

QuestActorSystem::QuestActorSystem(QuestActorSystemNeeds needs) : QuestActorSystemNeeds(std::move(needs)) {
    _start.Listen(this, [this](const FullInfoQuest& quest) { SetUp(quest); });
    _conditionComplete.Listen(this, [this](const FullInfoQuest& quest, int) { SetUp(quest); });
    _created.Listen(this, [this](const std::string&, engine::SceneObject& root) { AddFrom(root); });
    _islandSpawned.Listen(this, &QuestActorSystem::AddFrom);
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject&) { InitQuestObjects(); });
    _upToRaft.Listen(this, [this](const std::string&) { InitQuestObjects(); });
}
void QuestActorSystem::Initialize() {
    for (engine::SceneObject* root : _world.Roots()) AddFrom(*root);
}
void QuestActorSystem::AddFrom(engine::SceneObject& root) {
    _uidToObjects.AddFrom(root);
    _uidToAntiObjects.AddFrom(root);
}
IQuestAction* QuestActorSystem::ActionOf(EActionType type) const {
    const auto found = std::ranges::find(_actions, type, &IQuestAction::Type);
    return found == _actions.end() ? nullptr : *found;
}

void QuestActorSystem::InitQuestObjects() {
    for (const auto& [uid, objects] : _uidToObjects.GetAll())
        for (const auto& object : objects)
            for (QuestObject::GoToAction& each : object->GoToActions()) {
                each.IsActive = false;
                if (!each.Target) continue;
                IQuestAction* action = ActionOf(each.ActionType);
                if (!action || !action->Init(*each.Target)) each.Target->SetActive(false);
            }
    for (const FullInfoQuest& quest : _saver.GetFullInfo())
        if (quest.IsIn(ModernQuestState::Run)) SetUp(quest);
}

// Removes all that the quest's steps name, and brings what they do: of enemies no more than are still to beat, also when
// the place has filled up again. What has come already comes no second time.
void QuestActorSystem::SetUp(const FullInfoQuest& quest) {
    for (const Condition& step : quest.SaveValue->Remaining)
        for (const std::string& uid : step.Objects) SetUp(uid, step.IsDone() ? 0 : step.Count);
}
void QuestActorSystem::SetUp(const std::string& uid, int left) {
    constexpr int most = 10;
    int frequency = 1;
    const auto soon = [&](auto act) {
        _asyncActions.Add({.Action = {this, std::move(act)}, .Frequency = frequency});
        frequency = frequency % most + 1;
    };
    if (const auto* objects = _uidToObjects.TryGetObjects(uid))
        for (const engine::Ref<QuestObject>& object : *objects)
            for (std::size_t i = 0; i < object->GoToActions().size(); ++i)
                soon([this, object, i, left] {
                    QuestObject::GoToAction* each = object ? &object->GoToActions()[i] : nullptr;
                    if (!each || each->IsActive || !each->Target) return;
                    if (each->ActionType == EActionType::SpawnEnemy && CountEnemies(*object) >= left) return;
                    IQuestAction* action = ActionOf(each->ActionType);
                    each->IsActive = action && action->Act(*each->Target);
                });
    if (const auto* objects = _uidToAntiObjects.TryGetObjects(uid))
        for (const auto& object : *objects)
            for (const engine::Ref<engine::SceneObject>& each : object->Objects())
                soon([this, each] {
                    if (each && !each->Dying()) Remove(*each);
                });
}

int QuestActorSystem::CountEnemies(QuestObject& object) const {
    return static_cast<int>(std::ranges::count_if(object.GoToActions(), [this](const QuestObject::GoToAction& each) {
        const auto* place = each.Target ? each.Target->Get<enemies::EnemyPlace>() : nullptr;
        return place && _enemies.TryGet(place->EnemyInstanceId);
    }));
}

// Takes the object away, and the enemy that lives there.
void QuestActorSystem::Remove(engine::SceneObject& object) {
    object.SetActive(false);
    const auto* place = object.Get<enemies::EnemyPlace>();
    if (!place) return;
    if (const auto* enemy = _enemies.TryGet(place->EnemyInstanceId)) {
        engine::SceneObject& body = *enemy->SceneObject();
        _enemies.RemoveEnemy(body);
        body.Destroy();
    }
    object.Destroy();
}

}  // namespace quests

COMPONENT(quests::QuestObject)
COMPONENT(quests::AntiQuestObject)
SERVICE(quests::QuestActorSystem)
