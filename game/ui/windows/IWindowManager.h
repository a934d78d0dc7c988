#pragma once
// A window is a pair: its manager, a service that holds the logic, and its view, a component on a template. The stack
// of a scene knows managers only by these interfaces, and by the traits below.

#include "engine/core/Life.h"
#include "engine/core/TypeName.h"

namespace engine {
class Component;
}

namespace ui {

struct IWindowManager {
    virtual ~IWindowManager() = default;
    virtual void Listen() = 0;  // again after each popup: binds the controls, nothing else
    virtual void Unlisten() = 0;
    virtual void Show() = 0;  // then listens
    virtual void Animate() = 0;
    virtual void Hide(engine::Callback<> onComplete) = 0;  // at once, or when a hide animation ends
};

struct IPopUp {  // stands over the top window without hiding it
    virtual ~IPopUp() = default;
};
struct IRootWindow {  // closes the popups under it, up to the next root
    virtual ~IRootWindow() = default;
};
template <class T>
struct IOpen {  // takes data when it is opened, before it is shown
    virtual ~IOpen() = default;
    virtual void Open(T value) = 0;
};
struct IWantSmoothDisappear {  // fades while certain others are shown
    virtual ~IWantSmoothDisappear() = default;
    virtual engine::Component* GetView() = 0;
};

// Traits of a manager's class, which derived ones don't inherit: TRAIT(shop::BankManager, ui::RequiredPauseSettings())
struct IsSequenceAllowed {};      // windows that wait may open over it
struct RequiredPauseSettings {};  // while it is on top, the game runs with the paused settings
struct RequiredInternetCheck {};
struct MayLeaveNothing {};            // it closes also when no window lies below it
struct AllowPreviousWindowListen {};  // the window under this popup goes on listening
struct OpensSilently {};              // and closes so
struct OpensWithSound {               // of content/sounds/Interface; otherwise "Open"
    const char* Name;
};

}  // namespace ui
