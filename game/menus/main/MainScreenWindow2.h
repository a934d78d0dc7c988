#pragma once
#include "engine/time/Tween.h"
#include "game/ui/windows/WindowPrefab.h"

#include <memory>
#include <string>

namespace engine {
class Image;
struct Sprite;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}

namespace menus {

class ModePanel;
class SidePanelManager;

// The menu: a panel for each way to play, over the land.
class MainScreenWindow2 final : public ui::AbstractWindowPrefab {
public:
    using Icon = std::shared_ptr<engine::Sprite>;
    FIELDS_AFTER(ui::AbstractWindowPrefab, _blackScreen, _background, _playPanel, _raftPanel, _gunfightPanel,
                 _playPanelIcon, _sandboxPanelIcon, _gunfightPanelIcon, _sandboxActiveButton, _sandboxInactiveButton,
                 _playButton, _playButtonName, _gunfightButton, _lockedButton, _unlockedButton, _gunfightHeader,
                 _settingsButton)
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }

    void Listen(engine::Callback<> onPlay, engine::Callback<> onRaft, engine::Callback<> onGunfight,
                engine::Callback<> onSettings);
    void Unlisten() override;

    void SetIcons(Icon play, Icon sandbox, Icon gunfight);
    void SetButtonsNames(const std::string& play);
    void EnableSandboxButton(bool enable);
    void SetGunfightState(bool isUnlocked);
    void SetSidePanel(SidePanelManager& panel);
    void BringSidePanel(bool showWindow);  // in front of the panels, or behind them
    void ShowSettingsButton(bool show);
    void SetFirstView(bool firstGameStart);  // true: nothing but the raft to choose
    void ShowGunfight(bool show);
    void ShowAnimation(bool isShiftPlayPanel);

private:
    static constexpr float Frames(int count) { return static_cast<float>(count) / 30; }
    engine::Ref<engine::Image> _blackScreen;
    engine::Ref<engine::Transform> _background;
    engine::Ref<ModePanel> _playPanel, _raftPanel, _gunfightPanel;
    engine::Ref<engine::Image> _playPanelIcon, _sandboxPanelIcon, _gunfightPanelIcon;
    engine::Ref<engine::SceneObject> _sandboxActiveButton, _sandboxInactiveButton;
    engine::Ref<ui::UISimpleButton> _playButton;
    engine::Ref<engine::Text> _playButtonName;
    engine::Ref<ui::UISimpleButton> _gunfightButton;
    engine::Ref<engine::SceneObject> _lockedButton, _unlockedButton;
    engine::Ref<engine::Text> _gunfightHeader;
    engine::Ref<ui::UISimpleButton> _settingsButton;
    engine::Ref<SidePanelManager> _sidePanel;
    framework::LocalizationManager* _localization = nullptr;
    engine::Tween _sequence;
};

}  // namespace menus
