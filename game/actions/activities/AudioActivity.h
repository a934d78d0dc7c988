/*
 * Keeps, for each kind of sound, the clips of the current tool and the clip started last.
 * UpdateAudioData has to come before the Play calls, which are silent until it has found clips.
 */
#pragma once
#include "game/actions/arms/ArmsData.h"

#include <map>

namespace engine {
class Random;
}
namespace world {
class AudioPlayer;
}

namespace actions {

// The sounds of the tool that an activity uses. Only the first kind sounds again before it has ended.
class AudioActivity final {
public:
    AudioActivity(const ArmsData& armsData, world::AudioPlayer& audioPlayer, engine::Random& random)
        : _armsData(armsData), _audioPlayer(audioPlayer), _random(random) {}

    void UpdateAudioData(const std::string& tool);
    void PlayRandomInAudio() { Play(ToolsAudioState::InAction); }
    void PlayRandomActionAudio() { Play(ToolsAudioState::Action); }
    void PlayRandomOutAudio() { Play(ToolsAudioState::DoneOutAction); }
    void PlayAttack() { Play(ToolsAudioState::Attack); }
    void PlayMiss() { Play(ToolsAudioState::Miss); }
    void PlayReload() { Play(ToolsAudioState::Reload); }

private:
    struct Sounds {
        // Points into the rows of _armsData, so those must stay in place while this is used.
        const std::vector<std::string>* Clips = nullptr;
        std::string Last;
    };
    void Play(ToolsAudioState state);

    const ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
    // Set even for a tool without a row, so asking for the same one again returns early.
    std::string _thingName;
    std::map<ToolsAudioState, Sounds> _sounds;
};

}  // namespace actions
