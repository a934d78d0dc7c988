#include "game/chains/timelines/ATimelineDirector.h"

#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/timelines/ShowServices.h"
#include "game/chains/timelines/TimelineSaveService.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/music/MusicSignals.h"

#include <utility>

namespace chains {

void ATimelineDirector::Init(PlayableDirectorWithEvents& playable, const Timeline& timeline) {
    _playable = &playable;
    _timeline = timeline;
    playable.OnEndCommand.Listen(this, &ATimelineDirector::OnEnd);
    playable.OnFadeCommand.Listen(this, &ATimelineDirector::OnFade);
    ShowEndState();
}
bool ATimelineDirector::IsPlayAllowed() const {
    return _playable && _playable->Object().ActiveInScene() && _save.GetShowCounter(Uid()) < _timeline.ShowLimit;
}
void ATimelineDirector::ShowEndState() {
    if (auto* state = _playable->Get<PlayableDirectorEndState>()) state->Set(!IsPlayAllowed());
}

void ATimelineDirector::Play() {
    _isOnStage = true;
    _hasBegun = false;
    Prepare();
}
void ATimelineDirector::Begin() {
    if (!_isOnStage || std::exchange(_hasBegun, true)) return;
    _playable->Play();
}
void ATimelineDirector::Stop() {
    if (_isOnStage && !_hasBegun) return OnEnd();
    _playable->Stop();
}
void ATimelineDirector::BreakOff() {
    const bool wasOnStage = Leave();
    _playable = nullptr;  // who hears of the end may ask for the next one at once
    if (wasOnStage) _timelineEnd.Fire(Uid());
}

void ATimelineDirector::OnEnd() {
    Leave();
    PlacePlayer();
    if (!_player.IsDead()) _save.Set(Uid(), _save.GetShowCounter(Uid()) + 1);  // else he sees it again
    ShowEndState();
    _timelineEnd.Fire(Uid());
    _statisticsAdd.Fire("timeline.end." + Uid(), 1);
}
bool ATimelineDirector::Leave() {
    if (!std::exchange(_isOnStage, false)) return false;
    _playable->Leave();
    Restore();
    if (_shading && _shading->IsBlack()) _shading->ShowFromDark({}, 0.5f);  // it was cut short before it lifted that
    return true;
}

// --- For the directors ---

void ATimelineDirector::ShowStage(bool show) {
    _showCamera.ShowMainCamera(show);
    _showCamera.ShowFirstPersonCamera(show);
    _showInterface.ShowCanvasController(show);
}
void ATimelineDirector::StopMusic() {
    _musicPrevention.Fire(true);
    _stopMusic.Fire(true, false);
}
void ATimelineDirector::PlayMusic() {
    _musicPrevention.Fire(false);
    _playMusic.Fire(world::MusicType::Location, false, false, 1);
}
void ATimelineDirector::FadeToBlack(engine::Callback<> then) {
    constexpr float time = 0.5f;
    if (_shading) _shading->ShowFromLight({}, time);
    _later.In(
        this, time,
        [this, then = std::move(then)] {
            if (!_isOnStage) return;
            then();
            if (_shading) _shading->ShowFromDark({}, time);
        },
        engine::Timing::Real);
}
void ATimelineDirector::OnFade(Fade fade) {
    if (!_shading) return;
    if (fade.Type == EFade::FromDark) _shading->ShowFromDark({}, fade.Duration);
    if (fade.Type == EFade::FromLight) _shading->ShowFromLight({}, fade.Duration);
}

}  // namespace chains
