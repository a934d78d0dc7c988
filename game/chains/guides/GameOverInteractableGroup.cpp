#include "game/chains/guides/GameOverInteractableGroup.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <stdexcept>

namespace chains {
namespace {

constexpr double TapPause = 3.5, StepPause = 5;

}  // namespace

void GameOverInteractable::Set(const Data& step) { _text->SetText(step.Text); }

void GameOverInteractableGroup::Show(const std::vector<Data>& steps) {
    Stop();
    for (auto& each : _interactables) each->Object().SetActive(false);
    _tutorRect->SetActive(false);
    _tapButton->Object().SetActive(false);
    if (steps.empty()) return;
    if (steps.size() != _interactables.size()) throw std::invalid_argument("Длины массивов не равны!");

    for (std::size_t i = 0; i < steps.size(); ++i) _interactables[i]->Set(steps[i]);
    _tapButton->Object().SetActive(true);
    _isWaiting = true;
    if (Running()) OnEnable();
}

void GameOverInteractableGroup::OnEnable() {
    if (!_isWaiting) return;
    _isWaiting = false;
    _listen = GetWorld().Get<engine::Later>().In(
        this, TapPause, [this] { _tapButton->Listen(this, &GameOverInteractableGroup::Next); }, engine::Timing::Real);
    Advance();
}

void GameOverInteractableGroup::Advance() {
    _advance.Cancel();
    _advance = GetWorld().Get<engine::Later>().In(
        this, StepPause, [this] { Next(); }, engine::Timing::Real);
}

void GameOverInteractableGroup::Next() {
    const std::size_t step = _currentStep++;
    if (step < _interactables.size()) {
        if (step > 0) _interactables[step - 1]->Object().SetActive(false);
        _interactables[step]->Object().SetActive(true);
        return Advance();
    }
    Stop();
    _tutorRect->SetActive(true);
    _tapButton->Object().SetActive(false);
}

void GameOverInteractableGroup::Stop() {
    _isWaiting = false;
    _advance.Cancel();
    _listen.Cancel();
    if (_tapButton) _tapButton->Unlisten();
}

}  // namespace chains

COMPONENT(chains::GameOverInteractable)
COMPONENT(chains::GameOverInteractableGroup)
