#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ads {
class AdvertiseShow;
}
namespace app {
struct ExtraSettings;
}
namespace engine {
class Text;
}
namespace items {
class Items;
class UIUpgradableResultSlot;
struct Item;
}  // namespace items
namespace money {
struct ISubscriptionState;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

class ProcessesExtendedManager;
class ProcessesManager;

struct ProcessesExtendedWindowValue {
    bool IsForDublons = true;           // else for a video
    const items::Item* Item = nullptr;  // that waits; maybe none
    engine::Callback<> OnBuy;
    engine::Callback<> OnUnblock;  // the way to the pro version; none for who has it
};

class ProcessesExtendedWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _slot, _cost, _close, _dublonsBuy, _videoBuy, _unblock)
    void Listen(engine::Callback<> onDublons, engine::Callback<> onVideo, engine::Callback<> onUnblock,
                engine::Callback<> onClose);
    void Unlisten() override;
    void Set(const ProcessesExtendedWindowValue& value, int cost);

private:
    engine::Ref<items::UIUpgradableResultSlot> _slot;
    engine::Ref<engine::Text> _cost;
    engine::Ref<ui::UISimpleButton> _close, _dublonsBuy, _videoBuy, _unblock;
};

struct ProcessesExtendedWindowManagerNeeds {
    using FromContainer = void;
    money::DublonSignals _dublons;
    ads::AdvertiseShow& _advertiseShow;
    app::ExtraSettings& _settings;
};

// Sells one process beyond the cap.
class ProcessesExtendedWindowManager final
    : public engine::Extends<ui::WindowManager<ProcessesExtendedWindowView>, ui::IPopUp,
                             ui::IOpen<ProcessesExtendedWindowValue>>,
      ProcessesExtendedWindowManagerNeeds {
public:
    ProcessesExtendedWindowManager(ProcessesExtendedWindowView* view, ProcessesExtendedWindowManagerNeeds needs)
        : Extends(view), ProcessesExtendedWindowManagerNeeds(needs) {}
    void Open(ProcessesExtendedWindowValue value) override;
    void Listen() override;

private:
    void DublonsBuy();
    void VideoBuy();
    void SuccessfullyBuy();
    ProcessesExtendedWindowValue _value;
};

// A station asks here before it begins, and the player is offered more processes if there are too many.
class ProcessesWindowsStarter final : public engine::Implements<> {
public:
    ProcessesWindowsStarter(ui::WindowsController& windows, items::Items& items, ProcessesExtendedManager& extended,
                            ProcessesManager& processes, money::ISubscriptionState& subscription);
    bool IsLimitProcesses();
    void Show(const std::string& item = "");                                    // offers one more
    void ShowWithRepeat(engine::Callback<> onRepeat, const std::string& item);  // and goes on once it is paid

private:
    void OnBuyExtendedProcess();
    void OnUnblock();
    ui::WindowsController& _windows;
    ui::OpenSignal<ProcessesExtendedWindowValue> _window;
    items::Items& _items;
    ProcessesExtendedManager& _extended;
    ProcessesManager& _processes;
    money::ISubscriptionState& _subscription;
    engine::Callback<> _onRepeat;
};

}  // namespace stations
