#pragma once
// What quests can act on, too, though none does yet.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/pieces/IDestroyable.h"
#include "game/quests/actors/IQuestAction.h"

namespace engine {
class Collider;
}

namespace quests {

// A door that swings for who comes near (DoorController), once the quest allows it. Until then it stands there, shut.
class ActivateRegularDoorAction final : public engine::Implements<IQuestAction> {
public:
    EActionType Type() const override;
    bool Act(engine::SceneObject& door) override { return SetAlive(door, true); }
    bool Init(engine::SceneObject& door) override { return SetAlive(door, false); }

private:
    static bool SetAlive(engine::SceneObject& door, bool on);
};

// A piece that is used for the sake of a quest.
class UiQuestTriggerComponent final : public engine::Component,
                                      public virtual building::IUiBuildingComponent,
                                      public virtual building::IDestroyable {
public:
    FIELDS(Uid, LocationInteractionObject, _activationCol)
    building::EBuildingType Type() const override { return building::EBuildingType::QuestTrigger; }
    std::string Building() const override { return Uid; }
    void OnDestroyed() override { Disposed.Fire(); }
    void Activate(bool on);

private:
    engine::Ref<engine::Collider> _activationCol;
};

}  // namespace quests
