#pragma once
// What the HUD's pause button opens: how the player stands, and the ways to all main windows.

#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowManager.h"

namespace actions {
class MovementController;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct StatisticsAdd;
}
namespace craft {
class CraftStaminaUpWindowManager;
class CraftStaminaUpWindowView;
struct ICraftStaminaManager;
struct StaminaGetValue;
}  // namespace craft
namespace engine {
class App;
class Group;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace money {
struct ICoins;
struct ISubscriptionState;
}  // namespace money
namespace offers {
class IdolCollectState;
class PerksSaver;
}  // namespace offers
namespace ui {
class HintStatusComponent;
class UISwitchButtonWithDisabledHint;
class WindowsController;
}  // namespace ui
namespace world {
class GlobalMapButtonConditionVisible;
struct OpenGlobalMapSignal;
}  // namespace world

namespace player {

class ExperienceManager;
class ExperienceView;
class MainWindows;

// Turns without end, by so many degrees a second.
class RotateDashboardStar final : public engine::Component {
public:
    FIELDS(_speed)

private:
    void Update() override;
    float _speed = 0, _angle = 0;
};

// A number that can be pressed.
class DashboardInfoBlock final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _text, _hint)
    void Set(const std::string& text);
    void ShowHint();

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<ui::HintStatusComponent> _hint;  // why it can't be pressed yet
};

class DashboardWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _cnvsGroup, _closeButtons, _ordinaryFrame, _vipFrame, _experienceView,
                 _blocks, _buttons, _mapButtonHint, _versionText, StaminaUp)
    void Show(engine::Callback<> listen) override;
    void Unlisten() override;
    void ListenClose(const engine::Callback<>& close);
    void FadeOut(engine::Callback<> onEnd);

    void SetVip(bool isVip);
    ExperienceView& Experience() const { return *_experienceView; }
    // The block "Dublons", "Coins", "Ferrite", "Stamina", "Skulls" or "Perks".
    DashboardInfoBlock& Block(const std::string& name) const;
    // A button without `click` stays hidden; one that isn't enabled tells why.
    void SetButton(const std::string& name, bool isEnabled, engine::Callback<> click);
    void SetMapHint(const std::string& uid);
    void SetVersion(const std::string& text);
    engine::Ref<craft::CraftStaminaUpWindowView> StaminaUp;  // opens on the block of that name

private:
    engine::Ref<engine::Group> _cnvsGroup;
    std::vector<engine::Ref<ui::UISimpleButton>> _closeButtons;
    engine::Ref<engine::SceneObject> _ordinaryFrame, _vipFrame;
    engine::Ref<ExperienceView> _experienceView;
    std::vector<engine::Ref<DashboardInfoBlock>> _blocks;
    std::vector<engine::Ref<ui::UISwitchButtonWithDisabledHint>> _buttons;  // known by the names of their objects
    engine::Ref<ui::HintStatusComponent> _mapButtonHint;
    engine::Ref<engine::Text> _versionText;
};

struct DashboardWindowManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windowsController;
    MainWindows& _windows;
    ExperienceManager& _experienceManager;
    craft::ICraftStaminaManager& _craftStaminaManager;
    craft::CraftStaminaUpWindowManager& _craftStaminaUpWindowManager;
    offers::PerksSaver& _perksSaver;
    money::ISubscriptionState& _subscription;
    offers::IdolCollectState& _idolCollectState;
    money::ICoins& _coins;
    actions::MovementController& _movement;
    framework::LocalizationManager& _localization;
    world::GlobalMapButtonConditionVisible& _mapCondition;
    world::OpenGlobalMapSignal& _openGlobalMapSignal;
    ads::AnalyticsRaft& _analyticsRaft;
    items::Items& _items;
    app::StatisticsAdd& _statisticsAdd;
    engine::App& _app;
};

class DashboardWindowManager final : public engine::Extends<ui::WindowManager<DashboardWindowView>, ui::IPopUp>,
                                     DashboardWindowManagerNeeds {
public:
    DashboardWindowManager(DashboardWindowView* view, DashboardWindowManagerNeeds needs)
        : Extends(view), DashboardWindowManagerNeeds(needs) {}
    void Listen() override;
    void Unlisten() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void SetBlocks();
    void SetButtons();
    void SetStamina(craft::StaminaGetValue stamina);
    void SetCurrency(const std::string& block, int amount, const std::string& bankPage);
    void SetButton(const std::string& name, const std::string& window, bool isEnabled = true, bool closes = false);
    void SetCraftButton(const std::string& name, const std::string& tab, bool isEnabled = true);
    void OpenCraftWindow(const std::string& tab);
    std::string GetFirstRecipeInTab(const std::string& tab) const;
    void OnMap();
    void OnClose();
    bool _isClosing = false;  // it fades, and takes no second press
};

}  // namespace player
