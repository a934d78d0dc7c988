#include "game/creatures/monster/MonsterSounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/monster/MonsterSettings.h"

namespace creatures {

void MonsterSounds::Init(const MonsterAnimatorManager& animator) {
    _animator = &animator;
    Play(_settings->_soundSummon);
}
void MonsterSounds::Update() {
    if (!_animator || _pause->Rests()) return;
    if (_animator->IsWalk())
        Step(_settings->_soundsWalkstep, _settings->_durationWalkstep);
    else if (_animator->IsRun())
        Step(_settings->_soundsRunstep, _settings->_durationRunstep);
    else if (_animator->Plays("Detection"))
        Play(_settings->_soundDetection);
}
void MonsterSounds::Step(const std::vector<std::string>& sounds, float every) {
    const double now = _pause->Now();
    if (now <= _lastStepSound || sounds.empty()) return;
    Play(_random->Pick(sounds));
    _lastStepSound = now + every;
}
void MonsterSounds::Play(const std::string& sound) {
    const double now = _pause->Now();
    if (now < _nextTimeSound || sound.empty()) return;
    const auto clip = GetWorld().Get<engine::Resources>().Get<engine::AudioClip>(sound);
    auto* voice = Get<engine::AudioSource>();
    if (!clip || !voice) return;
    voice->PlayOnce(clip);
    _nextTimeSound = now + clip->Length();
}

}  // namespace creatures

COMPONENT(creatures::MonsterSounds)
