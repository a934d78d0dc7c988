/*
 * Leads one enemy through his states. The state objects are shared between enemies, so each call
 * passes the controller along and what changes lives in Model. The configured steps follow one
 * another in a ring until death or disabling breaks out of it.
 */
#include "game/gunfight/enemy/GunFightEnemyController.h"

#include "game/gunfight/enemy/GunFightEnemyStates.h"

namespace gunfight {

using Type = EGunFightEnemyStateType;

GunFightEnemyController::GunFightEnemyController(const GunFightEnemyValue& value, GunFightEnemyComponent& view,
                                                 IGunFightEnemyTarget& target, const States& states)
    : Model(value), View(view), Target(target), _states(states) {
    if (View.Animator) Model.BodyHeight = View.Animator->StartBodyHeight();
    // `states` must contain Idle: _current is still null, and SetState calls Enter on it at once.
    SetState(Type::Idle);
}

bool GunFightEnemyController::IsDisabled() const { return _current->Type() == Type::Disabled; }
void GunFightEnemyController::Tick(float seconds) { _current->Tick(*this, seconds); }

void GunFightEnemyController::ReceiveDamage(float amount) {
    if (View.Animator) View.Animator->Damage();
    Model.Health -= amount;
    // Comes after the subtraction, so the hit that kills already gets the dying cry.
    if (View.Voice) View.Voice->Cry(Model.IsDead());
    if (!Model.IsDead()) return;
    View.Spend();
    SetStateWithPreviousExit(Type::Death);
}
void GunFightEnemyController::Disable() { SetStateWithPreviousExit(Type::Disabled); }

// --- The loop ---

void GunFightEnemyController::Activate() {
    if (Model.IsDead() || IsDisabled()) return;
    const GunFightEnemyStateValue& step = Model.DefaultValue.States[Model.StateNode];
    Model.StateRepeatAmount = step.RepeatAmount;
    // Calls no Exit: when the loop comes here, ExitToNextState has already done so.
    SetState(step.Type);
}
void GunFightEnemyController::SetNextState() {
    if (IsAutoControl || Model.IsDead() || IsDisabled()) return;
    const auto& steps = Model.DefaultValue.States;
    // A RepeatAmount of 2 plays the step three times: the counter is 2, then 1, and both repeat;
    // at 0 the next step comes.
    if (Model.StateRepeatAmount-- > 0) return SetState(steps[Model.StateNode].Type);
    // With three steps, 2 leads back to 0. The list can't be empty here, as the model's
    // constructor reads its first step with at().
    Model.StateNode = (Model.StateNode + 1) % steps.size();
    Activate();
}

void GunFightEnemyController::SetState(Type type) {
    for (IGunFightEnemyControllerState* state : _states)
        if (state->Type() == type) _current = state;
    _current->Enter(*this);
}
void GunFightEnemyController::SetStateWithPreviousExit(Type type) {
    _current->Exit(*this);
    SetState(type);
}

void GunFightEnemyController::EnableOutline(bool on) {
    if (View.Outline) View.Outline->EnableOutline(on);
}

}  // namespace gunfight
