#include "game/menus/main/MainScreenWindow2.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/main/ModePanel.h"
#include "game/menus/main/SidePanelManager.h"
#include "game/ui/windows/WindowsController.h"

namespace menus {

class MainScreenPauseManager;

void MainScreenWindow2::Listen(engine::Callback<> onPlay, engine::Callback<> onRaft, engine::Callback<> onGunfight,
                               engine::Callback<> onSettings) {
    _playPanel->Listen(onPlay);
    _playButton->Listen(std::move(onPlay));
    _raftPanel->Listen(std::move(onRaft));
    _gunfightPanel->Listen(onGunfight);
    _gunfightButton->Listen(std::move(onGunfight));
    _settingsButton->Listen(std::move(onSettings));
}

// The panels that are swinging in go on under a popup.
void MainScreenWindow2::Unlisten() {
    for (auto* panel : {&_playPanel, &_raftPanel, &_gunfightPanel}) (*panel)->Unlisten();
    for (auto* button : {&_playButton, &_gunfightButton, &_settingsButton}) (*button)->Unlisten();
}

void MainScreenWindow2::SetIcons(Icon play, Icon sandbox, Icon gunfight) {
    _playPanelIcon->SetSprite(std::move(play));
    _sandboxPanelIcon->SetSprite(std::move(sandbox));
    _gunfightPanelIcon->SetSprite(std::move(gunfight));
}

void MainScreenWindow2::SetButtonsNames(const std::string& play) { _playButtonName->SetText(play); }

void MainScreenWindow2::EnableSandboxButton(bool enable) {
    _sandboxActiveButton->SetActive(enable);
    _sandboxInactiveButton->SetActive(!enable);
    _raftPanel->SetIsBlocked(!enable);
}

void MainScreenWindow2::SetGunfightState(bool isUnlocked) {
    _gunfightHeader->SetText(_localization->Get(isUnlocked ? "MainScreen.Gunfight.Header2" : "ForSubscribers.Now"));
    _lockedButton->SetActive(!isUnlocked);
    _unlockedButton->SetActive(isUnlocked);
}

void MainScreenWindow2::SetSidePanel(SidePanelManager& panel) {
    _sidePanel = &panel;
    panel.Attach(GetTransform());
    BringSidePanel(true);
}

void MainScreenWindow2::BringSidePanel(bool showWindow) {
    _sidePanel->SetSubling(!showWindow);
    _blackScreen->GetTransform().SetLastSibling();
}

void MainScreenWindow2::ShowSettingsButton(bool show) {
    _settingsButton->Object().SetActive(show && ui::WindowsController::Exists<MainScreenPauseManager>());
}

void MainScreenWindow2::SetFirstView(bool firstGameStart) {
    _gunfightPanel->Object().SetActive(!firstGameStart);
    _raftPanel->Object().SetActive(!firstGameStart);
    if (firstGameStart) _playPanel->SetPanelPosition(PanelPosition::Center);
}

void MainScreenWindow2::ShowGunfight(bool show) { _gunfightPanel->Object().SetActive(show); }

void MainScreenWindow2::ShowAnimation(bool isShiftPlayPanel) {
    _sequence.Kill();
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _blackScreen->Object().SetActive(true);
    _blackScreen->SetAlpha(1);
    _background->SetLocalScale(engine::Vector3::One());
    _sequence = tweens.Sequence(this);
    _sequence.Append(tweens.Fade(*_blackScreen, 0, Frames(10)))
        .Join(tweens.Scale(*_background, {1.05f, 1.05f, 1}, Frames(90)))
        .Join(tweens.MoveLocal(_playPanel->GetTransform(), engine::Axis::X, isShiftPlayPanel ? 0.f : 354.f, Frames(45)))
        .InsertCall(Frames(10), this, [this] { _blackScreen->Object().SetActive(false); })
        .InsertCall(Frames(51), this, [this] { ShowSettingsButton(true); });
    for (auto* panel : {&_playPanel, &_raftPanel, &_gunfightPanel}) (*panel)->PlayAnimation();
    _sidePanel->PlayAnimation();
}

}  // namespace menus

COMPONENT(menus::MainScreenWindow2)
