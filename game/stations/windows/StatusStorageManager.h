/*
 * Pairs a view that only draws what it is handed with a manager that knows the station, the
 * player's health and the prices. The manager's dependencies come in one struct that it inherits
 * privately, so its methods use them like fields of their own. Drawing follows a fixed path:
 * status and description first, then either ShowPowerUps with ShowPanel for a station that can
 * still rise, or HidePowerUps with HidePanel for one at its highest level.
 */
#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/stations/windows/PowerUpsPanel.h"

#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class ContainersProxy;
class PlayerBackpacksManager;
class StackContainer;
class UIUpgradableResultSlot;
struct Ingredient;
struct TryRemoveItems;
}  // namespace items
namespace player {
struct IHealth;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

class DescriptionPanel;
class StationInstance;
class StationManager;
class StationUpgradeSuccessfully;

class UIStatusStoragePanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _name, _description1, _description2, _powerUps, _upgradePanel, _maxLevel, _slots,
                 _upgrade, _statusVideo, _statusText, _statusValue, _statusImage)
    void Listen(engine::Callback<> onUpgrade, engine::Callback<> onVideoHealth);
    void Unlisten() override;
    void Show(const std::string& name, const std::string& level, const std::string& description,
              const std::string& icon);
    // Either this or HidePowerUps has to follow Show, as Show fills both descriptions but makes
    // neither visible.
    void ShowPowerUps(const std::string& bonusBefore, const std::string& bonusAfter, int level, const std::string& icon,
                      bool forVideo);
    void SetStatusInfo(const std::string& value, const std::string& icon, const std::string& status,
                       bool isVideoButton);
    void HidePowerUps();
    // The inventory is only counted here, for the amount the player has beside each amount needed.
    void ShowPanel(const std::vector<items::Ingredient>& ingredients, const items::StackContainer& inventory);
    void HidePanel();  // there is no higher level

private:
    engine::Ref<engine::Text> _name;
    engine::Ref<DescriptionPanel> _description1, _description2;  // beside what the levels give, and alone
    engine::Ref<PowerUpsStatusPanel> _powerUps;
    engine::Ref<engine::SceneObject> _upgradePanel, _maxLevel;
    // Their number limits how many ingredients can be shown.
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _slots;
    engine::Ref<ui::UISimpleButton> _upgrade, _statusVideo;
    engine::Ref<engine::Text> _statusText, _statusValue;
    engine::Ref<engine::Image> _statusImage;
};

// Holds references only, so copying it in the constructor is cheap, and what it refers to has to
// outlive the manager.
struct StatusStorageManagerNeeds {
    using FromContainer = void;
    StationManager& _stationManager;
    StationUpgradeSuccessfully& _levels;
    items::PlayerBackpacksManager& _backpacks;
    items::ContainersProxy& _containersProxy;
    framework::LocalizationManager& _localization;
    ads::AdvertiseShow& _advertise;
    items::TryRemoveItems& _removeItems;
    player::IHealth& _health;
};

// A station that helps one of the player's statuses, beside the backpack: its level, and the price of the next one.
// No station is one yet.
class StatusStorageManager final : public engine::Extends<ui::PanelManager<UIStatusStoragePanel>, items::IBackpack>,
                                   StatusStorageManagerNeeds {
public:
    StatusStorageManager(UIStatusStoragePanel* view, StatusStorageManagerNeeds needs)
        : Extends(view), StatusStorageManagerNeeds(needs) {}
    std::string Uid() const override { return "StatusStorage"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

private:
    void Show();
    void OnUpgrade();
    // Set by Attach; while it is empty, nothing is drawn and a press on upgrade does nothing.
    engine::Ref<StationInstance> _instance;
};

}  // namespace stations
