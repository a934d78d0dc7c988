#include "game/chains/tutorials/FpsTutorialManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/weapons/EAttackMode.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/GameSettings.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/widgets/Widgets.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowSignals.h"

#include <utility>

namespace chains {

// --- The lessons ---

void AbstractFpsTutorial::Play(engine::Callback<> onClose) { _nextButton->Listen(std::move(onClose)); }
void AbstractFpsTutorial::Unlisten() {
    if (_nextButton) _nextButton->Unlisten();
}

void FpsPickAttackModeTutorial::Refresh() {
    _currentMode = -1;
    _modes->Clear();
    for (const auto& each : _helpers) each->SetActive(false);
    _next->Set(false);
}
void FpsPickAttackModeTutorial::Listen(engine::Callback<int> onClose) {
    _onClose = std::move(onClose);
    _modes->Listen({this, &FpsPickAttackModeTutorial::OnMode});
    _next->Listen(engine::Callback<>(this, [this] {
        if (_currentMode >= 0) _onClose(_currentMode);
    }));
}
void FpsPickAttackModeTutorial::Unlisten() {
    _modes->Unlisten();
    _next->Unlisten();
    _onClose = {};
}
void FpsPickAttackModeTutorial::OnMode(int mode) {
    _currentMode = mode;
    for (std::size_t i = 0; i < _helpers.size(); ++i) _helpers[i]->SetActive(static_cast<int>(i) == mode);
    _next->Set(true);
}

// --- The window ---

void FpsTutorWindow::SetTutorial(EFpsTutorialType type) {
    for (const auto& each : _tutorials) {
        const bool isAsked = each->GetTutorialType() == type;
        if (isAsked) each->Refresh(), _currentTutorial = each;
        each->Object().SetActive(isAsked);
    }
}
void FpsTutorWindow::Play(engine::Callback<> onClose) {
    if (_currentTutorial) _currentTutorial->Play(std::move(onClose));
}
void FpsTutorWindow::Unlisten() {
    if (_currentTutorial) _currentTutorial->Unlisten();
}

void FpsTutorWindow::Show(engine::Callback<> listen) {
    EndHide();  // of the lesson before
    AbstractWindowPrefab::Show(std::move(listen));
    _cg->SetAlpha(0);
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_cg, 1, 0.5f);
}
void FpsTutorWindow::Hide(engine::Callback<> onComplete) {
    _fade.Kill();
    _isHiding = true;
    _onHidden = std::move(onComplete);
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_cg, 0, 0.5f).OnEnd(this, &FpsTutorWindow::EndHide);
}
void FpsTutorWindow::EndHide() {
    _fade.Kill();
    if (std::exchange(_isHiding, false)) AbstractWindowPrefab::Hide(std::exchange(_onHidden, {}));
}

void FpsTutorialManager::Open(EFpsTutorialType type) {
    _type = type;
    _view->SetTutorial(type);
}
void FpsTutorialManager::Listen() {
    if (_type == EFpsTutorialType::PickAttackMode)
        _view->Choice().Listen({this, &FpsTutorialManager::OnModeChosen});
    else
        _view->Play({this, [this] { _onBack.Fire(); }});
}
void FpsTutorialManager::OnModeChosen(int mode) {
    const auto chosen = static_cast<actions::EAttackMode>(mode);
    _gameSettings.SetAttackMode(chosen);
    _gameSettings.Save();
    _settingsSaved.Fire();
    _analyticsRaft.AttackModeModeInTutorial(chosen);
    _onBack.Fire();
}

class FpsTutorialInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<FpsTutorialManager>();
        BindWindow<FpsTutorWindow>("FPSTutor");
    }
};

}  // namespace chains

COMPONENT(chains::AbstractFpsTutorial)
COMPONENT(chains::FpsPickAttackModeTutorial)
COMPONENT(chains::FpsTutorWindow)
SERVICE(chains::FpsTutorialManager)
TRAIT(chains::FpsTutorialManager, ui::RequiredPauseSettings())
INSTALLER_OF("Game", chains::FpsTutorialInstaller)
