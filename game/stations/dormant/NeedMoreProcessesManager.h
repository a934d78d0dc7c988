/*
 * Declares the window that tells how many processes are left, in a plain form and in one with
 * bought processes. Each form pairs a view, which only sets texts and passes on clicks, with a
 * manager that decides what to write. The second view and manager extend the first, so the texts,
 * the buttons and the way of closing are shared. What the managers need from outside is gathered
 * in one struct, which the derived manager hands on unchanged.
 */
#pragma once
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace app {
class GameTimer;
}
namespace building {
struct ReplaceSignals;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

class ProcessesManager;

// A process that was bought for a time.
class NeedMoreIcon final : public engine::Component {
public:
    FIELDS(_icon, _time, _remaining)
    void Set(const std::string& icon, const std::string& time);
    // Apart from Set, because the remaining time changes on each tick while icon and bought time
    // stay.
    void SetTimer(const std::string& remaining);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _time, _remaining;
};

class NeedMoreProcessesView : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _cancel, _ok, _cancelText, _noProcesses, _count, _question)
    struct Shown {
        // Finished texts, already localized: the view looks nothing up itself.
        std::string Count, Text, Question, Cancel;
        // Decides whether the ok button is visible at all.
        bool CanBuy = false;
    };
    void Set(const Shown& shown);
    // Lets the count be renewed without writing the other texts again.
    void SetCount(const std::string& count);
    void Listen(engine::Callback<> onClose, engine::Callback<> onOk);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _close, _cancel, _ok;
    engine::Ref<engine::Text> _cancelText, _noProcesses, _count, _question;
};
class NeedMoreProcessesView2 final : public NeedMoreProcessesView {
public:
    FIELDS_AFTER(NeedMoreProcessesView, _icons)
    const std::vector<engine::Ref<NeedMoreIcon>>& Icons() const { return _icons; }

private:
    std::vector<engine::Ref<NeedMoreIcon>> _icons;  // as many as can be bought
};

// Holds references only, so copying it is cheap, and what it refers to must outlive the managers.
// The manager inherits it, which makes these names usable as its own members.
struct NeedMoreProcessesManagerNeeds {
    using FromContainer = void;
    ProcessesManager& _processes;
    ui::WindowsController& _windows;
    building::ReplaceSignals& _replaceSignals;
    framework::LocalizationManager& _localization;
};

// How many stations may still begin, and the way to more. Nothing opens it yet.
class NeedMoreProcessesManager : public engine::Extends<ui::AbstractWindowManager, ui::IPopUp>,
                                 protected NeedMoreProcessesManagerNeeds {
public:
    NeedMoreProcessesManager(NeedMoreProcessesView* view, NeedMoreProcessesManagerNeeds needs);
    void Show() override;
    void Listen() override;

private:
    // Both ways out of the window pass here, so ResetReplace fires whether the player buys or
    // cancels.
    void OnClose();
    const engine::Ref<NeedMoreProcessesView> _view;
    ui::OpenSignal<> _buy;
};

// The same with those that were bought, and how long each still lasts.
class NeedMoreProcessesManager2 final : public engine::Extends<NeedMoreProcessesManager, engine::ITickable> {
public:
    NeedMoreProcessesManager2(NeedMoreProcessesView2* view, NeedMoreProcessesManagerNeeds needs,
                              app::GameTimer& gameTimer)
        : Extends(view, needs), _view(view), _gameTimer(gameTimer) {}
    void Show() override;
    void Unlisten() override;
    void Tick() override;

private:
    void SetIcons();
    std::string Remaining(int timer) const;
    // The same object as the base's view, kept again under its own type because the base's is
    // private and has no Icons.
    const engine::Ref<NeedMoreProcessesView2> _view;
    app::GameTimer& _gameTimer;
    // How many purchases there were when the icons were last set; a different number makes Tick
    // set them anew.
    std::size_t _count = 0;
    // True from the end of Show until Unlisten; Tick does nothing otherwise.
    bool _isShown = false;
};

}  // namespace stations
