#include "game/chains/fingers/FlyingFingerView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/chains/fingers/FlyingFingerComponent.h"

namespace chains {

void FlyingFingerView::Show(const std::string& uid) {
    _currentShowUid = uid;
    _currentCount = 0;
    GetTransform().SetLastSibling();
    Object().SetActive(true);
}
void FlyingFingerView::Hide() {
    _currentShowUid.clear();
    ShowFinger(false);
    Object().SetActive(false);
}
void FlyingFingerView::ShowFinger(bool on) {
    if (!on) _flight.Kill(), _currentCount = 0;
    _finger->SetActive(on);
}

void FlyingFingerView::Update() {
    const std::size_t count = FlyingFingerComponentKeeper::Get(_currentShowUid).size();
    if (count < 2) return ShowFinger(false);
    if (count == _currentCount && !FlyingFingerComponentKeeper::IsRefresh()) return;
    _currentCount = count;
    _currentStep = 0;
    Move();
}
void FlyingFingerView::Move() {
    const auto targets = FlyingFingerComponentKeeper::Get(_currentShowUid);  // another one may stand there by now
    if (targets.size() < 2) return ShowFinger(false);
    if (_currentStep + 1 >= targets.size()) _currentStep = 0;
    const FlyingFingerComponent& next = *targets[_currentStep + 1];
    engine::Transform& finger = _finger->GetTransform();
    ShowFinger(true);
    finger.SetPosition(targets[_currentStep]->GetTransform().Position());
    ++_currentStep;
    _flight.Kill();
    _flight = GetWorld().Get<engine::Tweens>().Move(finger, next.GetTransform().Position(), next.MoveToThisTime);
    _flight.OnEnd(this, &FlyingFingerView::Move);
}

}  // namespace chains

COMPONENT(chains::FlyingFingerView)
