#pragma once

namespace engine {
class SceneObject;
}

namespace quests {

enum class EActionType;

// Brings something into the scene. False where the target isn't of that kind, or can't come now.
struct IQuestAction {
    virtual ~IQuestAction() = default;
    virtual EActionType Type() const = 0;
    virtual bool Act(engine::SceneObject& target) = 0;
    virtual bool Init(engine::SceneObject& target) = 0;  // as it is without a quest
};

}  // namespace quests
