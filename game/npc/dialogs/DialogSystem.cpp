#include "game/npc/dialogs/DialogSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/npc/dialogs/DialogPhraseModel.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/spawning/INpcMarkerController.h"
#include "game/player/figure/PlayerForDialog.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

class DialogWindowManager;

namespace {

constexpr float fade = 1;          // seconds
constexpr double longestFilm = 3;  // that the camera may take to fly out

}  // namespace

DialogSystem::DialogSystem(DialogSystemNeeds needs) : DialogSystemNeeds(needs), _body(&_movement) {
    _die.Listen(this, [this](const std::string&) { CutOff(); });
    _unloadLevel.Listen(this, [this] {  // nothing is left to put in order
        _steps.Cancel();
        _away.Cancel();
    });
}

// --- It begins ---

// Who pressed on to hurry the last words doesn't mean to hear them again.
bool DialogSystem::CanBegin() const {
    constexpr double pause = 0.8;  // seconds
    return !IsTalk() && _clock.Game() >= _endedAt + pause;
}

void DialogSystem::StartDialog(const DialogPhraseModel& phrase, engine::Transform& playerPoint) {
    if (IsTalk()) return;
    _stage = Stage::Begins;
    _point = &playerPoint;
    _away = playerPoint.Object().Disabled().Listen(this, &DialogSystem::CutOff);  // the person's place sleeps, or goes
    _steps = _routines.Start(this, Begin(phrase));
}

engine::Routine DialogSystem::Begin(const DialogPhraseModel& phrase) {
    _controls.GraphicRaycaster().SetEnabled(false);
    _lockInput.Fire(fade);  // whoever came running stops
    _player.SetActive(true);
    _player.SetCameraActive(false);
    _player.SetCharacterActive(false);
    _player.ShowCameraBeginDialogAnimation(*_point, {});
    _dialogStateChanged.Fire(EDialogState::Begin);
    _shading.ShowFromLight({}, fade);
    co_await engine::Seconds(fade);

    _controls.GraphicRaycaster().SetEnabled(true);
    _stage = Stage::Talks;
    engine::Guarded("a talk", [&] { _windows.Window<DialogWindowManager, const DialogPhraseModel*>().Fire(&phrase); });
    if (!_windows.IsOpen<DialogWindowManager>()) {
        CutOff();
        co_return;
    }
    _hasBody = false;
    _player.SetCameraActive(true);
    _player.SetCharacterActive(true);
    _player.ShowCharacterBeginDialogAnimation();
    _body->Object().SetActive(false);
    _markers->SetPlayer(_point.Get());
}

// --- It ends ---

void DialogSystem::EndDialog(engine::Callback<> onBack) {
    if (_stage != Stage::Talks) return;
    _stage = Stage::Leaves;
    _steps = _routines.Start(this, Leave(std::move(onBack)));
}
void DialogSystem::EndDialogQuiet() {
    if (_stage != Stage::Talks) return;
    _stage = Stage::Leaves;
    FilmEnd();
    GiveBody();
    _steps = _routines.Start(this, FinishFilm());
}
void DialogSystem::CutOff() {
    if (!IsTalk() || (_stage == Stage::Leaves && _hasBody)) return;
    if (!_body || _body->Object().Leaving()) return;  // the scene ends
    _steps.Cancel();
    _controls.GraphicRaycaster().SetEnabled(true);
    GiveBody();
    Finish();
    _windows.Close<DialogWindowManager>();  // covered by another one, it goes when that has gone
}

engine::Routine DialogSystem::Leave(engine::Callback<> onBack) {
    FilmEnd();
    _shading.ShowFromLight({}, fade);
    co_await engine::Seconds(fade);
    GiveBody();
    _windows.Close<DialogWindowManager>();
    onBack();
    co_await FinishFilm();
}
engine::Routine DialogSystem::FinishFilm() {
    const double latest = _clock.Game() + longestFilm;
    co_await engine::Until([&] { return _isFilmed || _clock.Game() > latest; });
    Finish();
}

void DialogSystem::FilmEnd() {
    _isFilmed = false;
    _player.ShowCameraEndDialogAnimation({this, [this] { _isFilmed = true; }});
    _player.ShowCharacterEndDialogAnimation();
}
void DialogSystem::GiveBody() {
    if (std::exchange(_hasBody, true)) return;
    _player.SetCharacterActive(false);
    _player.SetCameraActive(false);
    if (_body) _body->Object().SetActive(true), _markers->SetPlayer(&_body->GetTransform());
}
void DialogSystem::Finish() {
    _stage = Stage::None;
    _endedAt = _clock.Game();
    _away.Cancel();
    _point = nullptr;
    _player.SetActive(false);
    _dialogStateChanged.Fire(EDialogState::End);
}

}  // namespace npc

SERVICE(npc::DialogSystem)
