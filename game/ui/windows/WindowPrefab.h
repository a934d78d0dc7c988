#pragma once
// Bases of the views. A new window is a template and a short class:
//
//     class KettleView final : public ui::SlidingWindowPrefab {
//     public:
//         void Listen(engine::Callback<> close, engine::Callback<> fill);
//         void Unlisten() override { _close->Unlisten(), _fill->Unlisten(); }
//         FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _fill)
//     ...

#include "engine/gui/PointerEvents.h"
#include "engine/scene/Component.h"

namespace engine {
class Animator;
class BackKey;
class Group;
}  // namespace engine

namespace ui {

struct WindowOpened;
class UIHudInterface;
class UiHudInvisible;
class BackForClose;

struct IWindowPrefab {
    virtual ~IWindowPrefab() = default;
    virtual void Show(engine::Callback<> listen) = 0;  // which runs once the view is visible
    virtual void Animate() = 0;
    virtual void Hide(engine::Callback<> onComplete) = 0;
    virtual void Unlisten() = 0;
};

// Lies parked under the invisible layer until it is shown.
class AbstractWindowPrefab : public engine::Component, public virtual IWindowPrefab {
public:
    void Inject(WindowOpened& windowOpened, UIHudInterface& hudInterface, UiHudInvisible& hudInvisible);

    void Show(engine::Callback<> listen) override;
    void Hide(engine::Callback<> onComplete) override;
    void Animate() final;  // fades and swells its child "Main" in
    // What closes the window: the back key runs it once, a tap outside the frame each time.
    void ListenClose(engine::Callback<> onClose);

    void Describe(engine::Fields&) {}

protected:
    void LateUpdate() override;
    void OnDestroy() override { _isDestroy = true; }
    void Parked();  // gives the back key away

    engine::Ref<UIHudInterface> _hudInterface;
    engine::Ref<UiHudInvisible> _hudInvisible;

private:
    void FindBackForClose();
    WindowOpened* _windowOpened = nullptr;
    engine::Callback<> _onCloseThisWindow;
    bool _isDestroy = false;
    engine::Ref<engine::Animator> _popController;
    engine::Ref<engine::Group> _groupAlpha;
    engine::Ref<BackForClose> _backForClose;
};

// Popups and dialogs: in front of the others, and a little larger than the screen.
class SlidingWindowPrefab : public AbstractWindowPrefab {
public:
    FIELDS_AFTER(AbstractWindowPrefab)
    void Show(engine::Callback<> listen) override;
    void Unlisten() override;  // each view has its own
};

// With an animator of its own, whose clip "...Hide..." runs before it is gone.
class AnimationWindowPrefab : public AbstractWindowPrefab {
public:
    FIELDS_AFTER(AbstractWindowPrefab, _windowAnimation)
    void Show(engine::Callback<> listen) override;
    void Hide(engine::Callback<> onComplete) override;

private:
    engine::Ref<engine::Animator> _windowAnimation;
};

// The area around a window's frame.
class BackForClose final : public engine::Component, public engine::IPointerDown {
public:
    void Listen(engine::Callback<> close) { _close = std::move(close); }
    void OnPointerDown(engine::PointerEvent&) override { _close(); }

private:
    engine::Callback<> _close;
};

}  // namespace ui
