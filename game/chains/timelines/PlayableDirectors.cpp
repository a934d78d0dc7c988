#include "game/chains/timelines/PlayableDirectors.h"

#include "engine/animation/TimelinePlayer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

#include <utility>

namespace chains {

engine::TimelinePlayer& PlayableDirectorWithEvents::Player() const {
    return *engine::Ref<engine::TimelinePlayer>(Get<engine::TimelinePlayer>());
}
void PlayableDirectorWithEvents::Awake() {
    Player().Finished.Listen(this, &PlayableDirectorWithEvents::OnEnd);
    Leave();
}
void PlayableDirectorWithEvents::Play() {
    _isEndSended = false;
    _stage->SetActive(true);
    Player().Play();
}
void PlayableDirectorWithEvents::Pause() { Player().Pause(); }
void PlayableDirectorWithEvents::Resume() { Player().Resume(); }
void PlayableDirectorWithEvents::Stop() {
    if (!_stage->Active()) return OnEnd();
    const float last = Player().Duration() - 1;
    if (Player().Time() < last) Player().SetTime(last);
    Player().Resume();
}
void PlayableDirectorWithEvents::Leave() {
    Player().Pause();
    _stage->SetActive(false);
}
void PlayableDirectorWithEvents::OnEnd() {
    if (!std::exchange(_isEndSended, true)) OnEndCommand.Fire();
}

void PlayableDirectorEndState::Set(bool isEnded) {
    for (const auto& each : _enableOnEdn) each->SetActive(isEnded);
}

}  // namespace chains

COMPONENT(chains::PlayableDirectorWithEvents)
COMPONENT(chains::PlayableDirectorContainerComponent)
COMPONENT(chains::PlayableDirectorEndState)
COMPONENT(chains::PlayableDirectorPlaceComponent)
