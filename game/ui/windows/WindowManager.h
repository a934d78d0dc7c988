#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/IWindowManager.h"
#include "game/ui/windows/WindowPrefab.h"

namespace ui {

// Base of the managers: hands the stack's calls on to the view. Each one subscribes its controls in Listen.
class AbstractWindowManager : public engine::Implements<IWindowManager> {
public:
    virtual ~AbstractWindowManager() = default;
    void ClosesBy(engine::Callback<> close) { _close = std::move(close); }
    void Show() override {
        if (_view) _view->Show({this, &AbstractWindowManager::Listen});
    }
    void Animate() override {
        if (_view) _view->Animate();
    }
    void Hide(engine::Callback<> onComplete) override {
        Unlisten();
        if (_view)
            _view->Hide(std::move(onComplete));
        else
            onComplete();  // else what lies below would never come back
    }
    void Unlisten() override {
        if (_view) _view->Unlisten();
    }

protected:
    explicit AbstractWindowManager(IWindowPrefab* view) : _view(view) {}
    void CloseSelf() { _close(); }  // this window, and no other that may lie on top by now

private:
    IWindowPrefab* const _view;
    engine::Callback<> _close;
};

// The same for a view of a known class, which is at hand as _view.
template <class View>
class WindowManager : public AbstractWindowManager {
protected:
    explicit WindowManager(View* view) : AbstractWindowManager(view), _view(view) {}
    const engine::Ref<View> _view;
};

}  // namespace ui
