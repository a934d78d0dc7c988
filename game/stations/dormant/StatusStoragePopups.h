#pragma once
// Popups that lead to what would help one of the player's statuses. Nothing opens them yet.

#include "game/craft/window/CraftOpenValue.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace stations {

class StationManager;

class UIGoToStatusStoragePopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _header, _descr, _buttonText, _okButton, _closeButton)
    void Listen(engine::Callback<> onOk, engine::Callback<> onClose);
    void Unlisten() override;
    void Refresh(const std::string& header, const std::string& description, const std::string& button);

private:
    engine::Ref<engine::Text> _header, _descr, _buttonText;
    engine::Ref<ui::UISimpleButton> _okButton, _closeButton;
};

class AStatusStoragePopupManager
    : public engine::Extends<ui::WindowManager<UIGoToStatusStoragePopup>, ui::IPopUp, ui::IOpen<std::string>> {
public:
    void Listen() override;

protected:
    AStatusStoragePopupManager(UIGoToStatusStoragePopup* view, ui::OnBack& onBack,
                               framework::LocalizationManager& localization)
        : Extends(view), _localization(localization), _onBack(onBack) {}
    virtual void Go() = 0;
    framework::LocalizationManager& _localization;
    std::string _uid;

private:
    ui::OnBack& _onBack;
};

// Leads to the station that stands there.
class GoToStatusStoragePopupManager final : public AStatusStoragePopupManager {
public:
    GoToStatusStoragePopupManager(UIGoToStatusStoragePopup* view, ui::OnBack& onBack,
                                  framework::LocalizationManager& localization, ui::WindowsController& windows,
                                  StationManager& stationManager);
    void Open(std::string uid) override;

private:
    void Go() override;
    ui::OpenSignal<std::string> _backpack;
    StationManager& _stationManager;
};

// Leads to the recipe of a station that is missing.
class BuildStatusStoragePopupManager final : public AStatusStoragePopupManager {
public:
    BuildStatusStoragePopupManager(UIGoToStatusStoragePopup* view, ui::OnBack& onBack,
                                   framework::LocalizationManager& localization, ui::WindowsController& windows);
    void Open(std::string uid) override;

private:
    void Go() override;
    ui::OpenSignal<craft::CraftOpenValue> _crafting;
};

}  // namespace stations
