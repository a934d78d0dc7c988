#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/quests/core/QuestsChecker.h"

#include <utility>

namespace worldmap {

using Offer = BaseBuildingEnterPlaceState;

namespace {

engine::Color ColorOf(Offer state) {
    switch (state) {
        case Offer::CanRepair:
            return {1, 0, 0};
        case Offer::CanUpgrade:
        case Offer::Downtime:
            return {0, 0, 1};
        case Offer::WorkNow:
            return {1, 235 / 255.f, 4 / 255.f};
        case Offer::CanTakeReadyThing:
        case Offer::Trash:
            return {0, 1, 0};
        default:
            return {};
    }
}

bool IsPlayer(const engine::Collider& other) { return other.Object().Tag() == "Player"; }

}  // namespace

void AbstractBaseBuildingEnterPlaceComponent::SetState(Offer state) {
    constexpr float alpha = 0.15f;
    _state = state;
    auto* shape = Object().GetBelow<engine::Renderer>(engine::Inactive::Include);
    if (!shape) return;
    const bool isOpen = state != Offer::NoInteraction;
    shape->Object().SetActive(isOpen);
    for (engine::Collider* each : Object().GetAllBelow<engine::Collider>()) each->SetEnabled(isOpen);
    if (isOpen) shape->OwnMaterial().SetColor(ColorOf(state).WithAlpha(alpha));
}

// He has left when he isn't seen here for a moment: nothing tells it when the place is switched off under him.
void AbstractBaseBuildingEnterPlaceComponent::OnStay(engine::Collider& other) {
    constexpr float soon = 0.1f;
    if (!IsPlayer(other)) return;
    if (!std::exchange(_hasPlayer, true)) EnterNow();
    _switchback.Cancel();
    _switchback = _later->In(this, soon, [this] {
        if (std::exchange(_hasPlayer, false)) ExitNow();
    });
}
void AbstractBaseBuildingEnterPlaceComponent::OnLeave(engine::Collider& other) {
    if (!IsPlayer(other) || !std::exchange(_hasPlayer, false)) return;
    _switchback.Cancel();
    ExitNow();
}
void AbstractBaseBuildingEnterPlaceComponent::ExitNow() {
    if (_placeDeactivate) _placeDeactivate->Fire();
}

void BaseBuildingEnterPlaceComponent::EnterNow() {
    if (_placeActivate) _placeActivate->Fire(Uid(), State());
}

// --- The sanctuary ---

void SanctuaryEnterPlaceComponent::EnterNow() {
    if (_placeActivate) _placeActivate->Fire("Sanctuary." + Uid(), Offer::Downtime);
}
void SanctuaryEnterPlaceComponent::Update() {
    const double now = GetWorld().GetClock().Game();
    if (now < _lastTime) return;
    _lastTime = now + 1;
    SetState();
}
void SanctuaryEnterPlaceComponent::SetState() {
    const Offer now = GetCurrentState();
    if (std::exchange(_currentStatus, now) != now) AbstractBaseBuildingEnterPlaceComponent::SetState(now);
}
Offer SanctuaryEnterPlaceComponent::GetCurrentState() const {
    using quests::QuestsChecker;
    constexpr const char* quest = "FirstTreasure";
    const bool isOpen = !quests::ModernQuestBlockService::IsSanctuaryActive() ? false
                        : Uid() == "Take"
                            ? !_treasuresCollector || _treasuresCollector->GetCurrentCollected() != 0
                            : QuestsChecker::IsQuestCompleted(quest) ||
                                  (QuestsChecker::IsQuestRun(quest) && !QuestsChecker::IsQuestStepRun(quest, 0));
    return isOpen ? Offer::WorkNow : Offer::NoInteraction;
}

}  // namespace worldmap

COMPONENT(worldmap::BaseBuildingEnterPlaceComponent)
COMPONENT(worldmap::SanctuaryEnterPlaceComponent)
