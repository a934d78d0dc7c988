/*
 * Declares a panel that holds several ready-made looks and a manager that works with one of them
 * at a time. The view chooses the look by station kind and hands it back, and the manager then
 * talks to that block directly. Station and block are set by Init, so Init has to run before
 * Listen, and again for another station.
 */
#pragma once
#include "game/ui/windows/Panels.h"

#include <vector>

namespace app {
class GameTimer;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Clock;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}
namespace worldmap {
class StationUpgradeConditionProhibitManager;
}

namespace stations {

class StationInstance;
class StationUpgradeSpeedUpManager;
struct OpenStationUpgradePanel;

// One look of the panel, for the stations of a kind.
class StationUpgradePanelBlock final : public engine::Component {
public:
    FIELDS(StationKind, _ordinaryPanel, _upgradeNowPanel, _maxLevelPanel, _stationName, _levelText, _remainingText,
           _upgradeButton, _speedUpButton)
    enum class State { Ordinary, UpgradeNow, MaxLevel };
    // Compared with the station's Kind(), so the two must be spelled alike.
    std::string StationKind;
    void Set(const std::string& name, const std::string& level);
    void ShowState(State state);
    void ShowRemaining(const std::string& time, bool canSpeedUp);
    void Listen(engine::Callback<> onUpgrade, engine::Callback<> onSpeedUp);
    // Takes the callbacks off both buttons, as Listen sets both.
    void Unlisten();

private:
    engine::Ref<engine::SceneObject> _ordinaryPanel, _upgradeNowPanel, _maxLevelPanel;
    engine::Ref<engine::Text> _stationName, _levelText, _remainingText;
    engine::Ref<ui::UISimpleButton> _upgradeButton, _speedUpButton;
};

class StationUpgradePanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _blocks)
    StationUpgradePanelBlock& SetBlock(const std::string& kind);  // the first for a kind without one

private:
    // Must not be empty, since SetBlock falls back on the first.
    std::vector<engine::Ref<StationUpgradePanelBlock>> _blocks;
};

// Holds references only, so everything named here must outlive the manager.
struct StationUpgradePanelManagerNeeds {
    using FromContainer = void;
    StationUpgradeSpeedUpManager& _speedUpManager;
    worldmap::StationUpgradeConditionProhibitManager& _conditions;
    app::GameTimer& _gameTimer;
    framework::LocalizationManager& _localization;
    app::ExtraSettings& _extraSettings;
    OpenStationUpgradePanel& _openStationUpgradePanel;
    engine::Clock& _clock;
};

// A station's level, and how far its improvement is. No window shows it yet.
class StationUpgradePanelManager final
    : public engine::Extends<ui::PanelManager<StationUpgradePanelView>, engine::ITickable>,
      StationUpgradePanelManagerNeeds {
public:
    StationUpgradePanelManager(StationUpgradePanelView* view, StationUpgradePanelManagerNeeds needs)
        : Extends(view), StationUpgradePanelManagerNeeds(needs) {}
    std::string Uid() const override { return "StationUpgrade"; }
    void Init(StationInstance& station);  // before the panel listens
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    void ShowUpgradeState();
    void OnUpgrade();
    // Empty until Init, which is why Tick tests it.
    engine::Ref<StationInstance> _instance;
    engine::Ref<StationUpgradePanelBlock> _block;
    // The clock time before which Tick does nothing; at 0 the first Tick of an open panel gets
    // through.
    double _next = 0;
    // True between Listen and Unlisten, and keeps Tick quiet otherwise.
    bool _isOpen = false;
};

}  // namespace stations
