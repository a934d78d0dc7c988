#pragma once
// What quests change in a scene, as its text tells: steps name the uids of such components (Condition::Objects).

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace quests {

ENUM(EActionType, SpawnEnemy, SpawnNpc, ActivateInteractiveTarget, ActivateDropContainer, ActivateFreeRes,
     ActivateResource, BuildConstruction, ActivateWorldDoor, ActivateRegularDoor, SetActiveTrue)

class AQuestObject : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }

private:
    std::string _uid;
};

// Names things that come with the quest, and aren't there before.
class QuestObject final : public AQuestObject {
public:
    struct GoToAction {
        engine::Ref<engine::SceneObject> Target;
        EActionType ActionType = EActionType::SetActiveTrue;
        bool IsActive = false;  // it has come
        FIELDS(Target, ActionType)
    };
    FIELDS_AFTER(AQuestObject, _goToActions)
    std::vector<GoToAction>& GoToActions() { return _goToActions; }

private:
    std::vector<GoToAction> _goToActions;
};

// Names things that are taken away when the quest begins.
class AntiQuestObject final : public AQuestObject {
public:
    FIELDS_AFTER(AQuestObject, _objects)
    const std::vector<engine::Ref<engine::SceneObject>>& Objects() const { return _objects; }

private:
    std::vector<engine::Ref<engine::SceneObject>> _objects;
};

}  // namespace quests
