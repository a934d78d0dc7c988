/*
 * Picks the clips for the tool in use and plays a random one on request. UpdateAudioData points
 * each state into the tool's row, and Play draws from there; a state with no clips stays silent.
 */
#include "game/actions/activities/AudioActivity.h"

#include "engine/core/Random.h"
#include "game/world/music/AudioPlayer.h"

namespace actions {

void AudioActivity::UpdateAudioData(const std::string& tool) {
    if (tool == _thingName) return;
    _thingName = tool;
    const Tools* row = _armsData.Find(tool);

    // What has no row keeps the last tool's strikes and reload.
    for (const auto state : {ToolsAudioState::InAction, ToolsAudioState::Action, ToolsAudioState::DoneOutAction})
        _sounds[state].Clips = nullptr;
    if (!row) return;
    for (const auto state : {ToolsAudioState::Attack, ToolsAudioState::Miss, ToolsAudioState::Reload})
        _sounds[state].Clips = nullptr;
    // The first entry for a state wins; a later one for the same state is passed over.
    for (const ToolsAudio& each : row->Clips)
        if (auto& clips = _sounds[each.AudioState].Clips; !clips) clips = &each.Clips;
}

void AudioActivity::Play(ToolsAudioState state) {
    Sounds& sounds = _sounds[state];
    // Compared by clip name, so a different sound in the player doesn't hold this one back.
    const bool sounding = _audioPlayer.IsPlay() && sounds.Last == _audioPlayer.ClipName();
    if ((sounding && state != ToolsAudioState::InAction) || !sounds.Clips || sounds.Clips->empty()) return;
    _audioPlayer.Play(_random.Pick(*sounds.Clips));
    sounds.Last = _audioPlayer.ClipName();
}

}  // namespace actions
