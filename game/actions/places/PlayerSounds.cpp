/*
 * Looks up the clips of a sound type, picks one and plays it on the audio source, which StopPlay
 * silences.
 */
#include "game/actions/places/PlayerSounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace actions {

void PlayerSounds::Play(EMainCharacterSoundType type) {
    if (_playerSounds.empty()) return engine::LogError("No sounds on main character");
    // Only the first entry of a type is used; a second one with the same type is never reached.
    const auto found = std::find_if(_playerSounds.begin(), _playerSounds.end(),
                                    [type](const PlayerSoundTypeValue& each) { return each.Type == type; });
    if (found == _playerSounds.end()) return engine::LogError("Type " + engine::ToText(type) + " wasn't found");
    const auto clip = Pick(found->List);
    // Without a source or a clip it stays silent and logs nothing.
    if (engine::AudioSource* source = GetAudioSource(); source && clip) source->PlayOnce(clip);
}
void PlayerSounds::StopPlay() {
    if (engine::AudioSource* source = GetAudioSource()) source->Stop();
}

}  // namespace actions

COMPONENT(actions::PlayerSounds)
