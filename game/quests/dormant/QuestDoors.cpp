#include "game/quests/dormant/QuestDoors.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/places/DoorController.h"
#include "game/quests/actors/QuestObject.h"
#include "game/world/places/LocationInteractionObject.h"

namespace quests {

EActionType ActivateRegularDoorAction::Type() const { return EActionType::ActivateRegularDoor; }
bool ActivateRegularDoorAction::SetAlive(engine::SceneObject& door, bool on) {
    auto* room = door.Get<actions::TriggerPlayerDetect>();
    auto* leaf = door.GetBelow<actions::DoorController>(engine::Inactive::Include);
    if (!room || !leaf) return false;
    door.SetActive(true);
    room->SetEnabled(on);
    leaf->SetEnabled(on);
    return true;
}

void UiQuestTriggerComponent::Activate(bool on) { _activationCol->SetEnabled(on); }

}  // namespace quests

SERVICE(quests::ActivateRegularDoorAction)
COMPONENT(quests::UiQuestTriggerComponent)
