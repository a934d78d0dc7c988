/*
 * Declares a gate before station upgrades and the window that explains its refusal. One value goes
 * the whole way: the gate fills it, the signal carries it to the window manager, and the view
 * draws it, a checked row for each condition. The caller gets only a yes or no.
 */
#pragma once
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/StationUpgradeConditionsManager.h"

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace stations {
class DescriptionPanel;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace worldmap {

// A snapshot from the moment the window is asked for. The done flags are plain copies and do not
// follow what happens while the window is open.
struct StationUpgradeConditionProhibitViewValue {
    std::string StationName;
    // The level that is asked for, under which the conditions are looked up.
    int Level = 0;
    std::vector<ConditionViewValue> Conditions;
};

class CheckedConditionView final : public engine::Component {
public:
    FIELDS(_galochka, _text)
    void Set(const std::string& text, bool isDone);

private:
    engine::Ref<engine::SceneObject> _galochka;  // the check mark
    engine::Ref<engine::Text> _text;
};

class StationUpgradeConditionProhibitWindowView final : public ui::SlidingWindowPrefab {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _descr, _conditions)
    void Set(const StationUpgradeConditionProhibitViewValue& value);
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<stations::DescriptionPanel> _descr;
    // Set switches these rows on and off but creates none, so their number limits how many
    // conditions can be seen.
    std::vector<engine::Ref<CheckedConditionView>> _conditions;
    // Set uses it without a test, so Inject has to come before the first Set.
    framework::LocalizationManager* _localization = nullptr;
};

// Open draws the value and keeps no copy, and Listen only wires the closing. Conditions met later
// show up with the next Open.
class StationUpgradeConditionProhibitWindowManager final
    : public engine::Extends<ui::WindowManager<StationUpgradeConditionProhibitWindowView>, ui::IPopUp,
                             ui::IOpen<StationUpgradeConditionProhibitViewValue>> {
public:
    explicit StationUpgradeConditionProhibitWindowManager(StationUpgradeConditionProhibitWindowView* view)
        : Extends(view) {}
    void Open(StationUpgradeConditionProhibitViewValue value) override { _view->Set(value); }
    void Listen() override;
};

// Tells what must happen before a station can reach a level.
class StationUpgradeConditionProhibitManager final : public engine::Implements<> {
public:
    StationUpgradeConditionProhibitManager(IStationUpgradeConditions& conditions, ui::WindowsController& windows);
    bool OpenProhibitWindow(const std::string& station, int level);  // false: nothing stands in the way

private:
    IStationUpgradeConditions& _conditions;
    // Fetched once in the constructor; each Fire opens the window with a new value.
    const ui::OpenSignal<StationUpgradeConditionProhibitViewValue> _window;
};

}  // namespace worldmap
