#include "game/ui/windows/WindowPrefab.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowLayers.h"

namespace ui {

void AbstractWindowPrefab::Inject(WindowOpened& windowOpened, UIHudInterface& hudInterface,
                                  UiHudInvisible& hudInvisible) {
    _windowOpened = &windowOpened;
    _hudInterface = &hudInterface;
    _hudInvisible = &hudInvisible;
}

void AbstractWindowPrefab::Show(engine::Callback<> listen) {
    if (_isDestroy || !_hudInterface) return;
    GetTransform().SetParent(&_hudInterface->GetTransform());
    GetTransform().SetLocalScale(engine::Vector3::One());
    if (auto* rectangle = GetRectangle()) rectangle->SetOffsets({}, {});
    _hudInvisible->Object().SetActive(false);
    _hudInterface->Shown(*this);
    Object().SetActive(true);
    if (_groupAlpha) {  // covered while it faded in, it comes back whole
        _groupAlpha->SetAlpha(1);
        _groupAlpha->GetTransform().SetLocalScale(engine::Vector3::One());
    }
    _windowOpened->Fire(engine::TypeOf(*this).Name(), true);
    listen();
}

void AbstractWindowPrefab::Hide(engine::Callback<> onComplete) {
    if (_isDestroy || !_hudInterface) return;
    GetTransform().SetParent(&_hudInvisible->GetTransform());
    Object().SetActive(false);
    Parked();
    onComplete();
    _windowOpened->Fire(engine::TypeOf(*this).Name(), false);
}

void AbstractWindowPrefab::Parked() {
    if (_hudInterface) _hudInterface->Hidden(*this);
    _onCloseThisWindow = {};
}

void AbstractWindowPrefab::Animate() {
    engine::SceneObject* main = Object().Child("Main");
    if (main && !_groupAlpha) _groupAlpha = &main->GetOrAdd<engine::Group>();
    if (_groupAlpha) _groupAlpha->SetAlpha(0);
    if (!_popController) _popController = Get<engine::Animator>();
    if (!_popController) {
        _popController = &Object().Add<engine::Animator>();
        _popController->SetController("Popup");
    }
    _popController->Fire("Show");
    FindBackForClose();
}

void AbstractWindowPrefab::FindBackForClose() {
    if (!_backForClose) _backForClose = Object().GetBelow<BackForClose>(engine::Inactive::Include);
}

void AbstractWindowPrefab::ListenClose(engine::Callback<> onClose) {
    FindBackForClose();
    if (_backForClose) _backForClose->Listen(onClose);
    _onCloseThisWindow = std::move(onClose);
}

// One press closes one window, the top one; what lies below doesn't hear of it.
void AbstractWindowPrefab::LateUpdate() {
    auto& back = GetWorld().Get<engine::BackKey>();
    if (!back.Released() || !_onCloseThisWindow || !_hudInterface->IsOnTop(*this)) return;
    back.Take();
    std::exchange(_onCloseThisWindow, {})();
}

void SlidingWindowPrefab::Show(engine::Callback<> listen) {
    AbstractWindowPrefab::Show(std::move(listen));
    if (auto* rectangle = GetRectangle()) rectangle->SetOffsets({-100, -50}, {100, 50});
    GetTransform().SetLastSibling();
}

void SlidingWindowPrefab::Unlisten() { throw std::logic_error("Method Unlisten is not overriden!"); }

void AnimationWindowPrefab::Show(engine::Callback<> listen) {
    if (_hudInterface) _hudInterface->Shown(*this);
    Object().SetActive(true);
    if (_windowAnimation) _windowAnimation->Fire("Show");
    listen();
}

void AnimationWindowPrefab::Hide(engine::Callback<> onComplete) {
    if (!_windowAnimation) {
        Parked();
        return onComplete();
    }
    float seconds = 1;
    for (const auto& clip : _windowAnimation->Clips())
        if (engine::Contains(engine::Lower(clip.Name), "hide")) {
            seconds = clip.Seconds;
            break;
        }
    _windowAnimation->Fire("Hide");
    GetWorld().Get<engine::Later>().In(this, seconds, [this, onComplete] {
        Parked();
        onComplete();
    });
}

}  // namespace ui

COMPONENT(ui::AbstractWindowPrefab)
COMPONENT(ui::BackForClose)
