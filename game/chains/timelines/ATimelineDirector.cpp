#include "game/chains/timelines/ATimelineDirector.h"

#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/timelines/PlayableDirectors.h"
#include "game/chains/timelines/ShowServices.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/places/MapLocationSignals.h"

#include <utility>

namespace chains {

ATimelineDirector::ATimelineDirector(const TimelineDirectorNeeds& needs) : TimelineDirectorNeeds(needs) {
    _locationDestroyed.Listen(this, [this](const std::string&) { Leave(); });
}

void ATimelineDirector::Init(PlayableDirectorWithEvents& playable) { _playable = &playable; }
void ATimelineDirector::Play() {
    _isOnStage = true;
    Prepare();
}
void ATimelineDirector::OnEnd() {
    if (!Leave()) return;
    PlacePlayer();
    _timelineEnd.Fire(Uid());
    _statisticsAdd.Fire("timeline.end." + Uid(), 1);
}
bool ATimelineDirector::Leave() {
    if (!std::exchange(_isOnStage, false)) return false;
    Restore();
    return true;
}

void ATimelineDirector::ShowStage(bool show) {
    _showCamera.ShowMainCamera(show);
    _showCamera.ShowFirstPersonCamera(show);
    _showInterface.ShowCanvasController(show);
}
void ATimelineDirector::FadeToBlack(engine::Callback<> then) {
    const engine::Callback<> onBlack(this, [this, then = std::move(then)] {
        if (_isOnStage) then();
    });
    _shading ? _shading->ShowFromLight(onBlack, 0.5f) : onBlack();
}

}  // namespace chains
