#include "game/chains/guides/TutorialPointers.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"

#include <utility>

namespace chains {
namespace {

constexpr float NearEnough = 4.5f;  // metres

void SetFront(engine::Transform& element, bool front) { front ? element.SetLastSibling() : element.SetFirstSibling(); }

}  // namespace

void TutorialArrowDisappear::Inject(actions::Movement* player) { _player = player; }
void TutorialArrowDisappear::Update() {
    if (_player)
        _arrow->SetActive((_player->GetTransform().Position() - GetTransform().Position()).Length() >= NearEnough);
}

void Arrow::Update() {
    if (!std::exchange(_refresh, false) || !_parent) return;
    const auto* element = _parent->GetRectangle();
    const engine::Vector2 half = element ? element->Size() / 2.f : engine::Vector2();
    engine::Vector3 place = _parent->Position();
    if (_orientation == Orientation::Left) place.x -= half.x;
    if (_orientation == Orientation::Right) place.x += half.x;
    if (_orientation == Orientation::Up) place.y += half.y;
    if (_orientation == Orientation::Down) place.y -= half.y;
    GetTransform().SetPosition(place);
}

void TutorialObject::ShowArrow(bool show) {
    if (_arrow) _arrow->SetActive(show);
}

void UITutorialElement::Show(bool show) {
    _element->Object().SetActive(show);
    _background->SetActive(show);
    SetFront(*_elementTouch, show);
}
void UITutorialElement::SetPosition(engine::Vector3 position) { _element->SetPosition(position); }

UITutorialElement* UITutorialView::At(int index) const {
    return index >= 0 && index < static_cast<int>(_tutorial.size()) ? _tutorial[index].Get() : nullptr;
}
void UITutorialView::SetOnTop() { SetFront(GetTransform(), true); }
void UITutorialView::StartTutorial(int index) {
    SetOnTop();
    UITutorialElement* element = At(index);
    if (!element) return;
    element->Activate();
    _blockScreen->SetActive(true);
    SetFront(*_buttons, false);
}
void UITutorialView::HideTutorial(int index) {
    UITutorialElement* element = At(index);
    if (!element) return;
    element->Deactivate();
    _blockScreen->SetActive(false);
    SetFront(*_buttons, true);
}

}  // namespace chains

COMPONENT(chains::TutorialArrowDisappear)
COMPONENT(chains::Arrow)
COMPONENT(chains::TutorialObject)
COMPONENT(chains::UITutorialElement)
COMPONENT(chains::UITutorialView)
