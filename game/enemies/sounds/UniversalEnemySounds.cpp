#include "game/enemies/sounds/UniversalEnemySounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace enemies {

engine::AudioSource* UniversalEnemySounds::GetAudioSource() {
    if (!_audio) _audio = Object().GetBelow<engine::AudioSource>(engine::Inactive::Include);
    return _audio.Get();
}

std::shared_ptr<engine::AudioClip> UniversalEnemySounds::Pick(const std::vector<WeightedClip>& clips) const {
    int all = 0;
    for (const WeightedClip& each : clips) all += each.Weight;
    int left = _random->Int(0, all);
    for (const WeightedClip& each : clips)
        if ((left -= each.Weight) < 0) return each.Clip;
    return nullptr;
}

std::shared_ptr<engine::AudioClip> UniversalEnemySounds::Get(EnemySoundsType type) const {
    const EnemySoundTypeValue* sounds = engine::FindBy(_enemySounds, &EnemySoundTypeValue::Type, type);
    return sounds ? Pick(sounds->List) : nullptr;
}
void UniversalEnemySounds::Play(EnemySoundsType type) {
    const double now = GetWorld().GetClock().Game();
    if (type != EnemySoundsType::Death && (_isDead || now < _pausesNextSound[type])) return;
    if (_enemySounds.empty()) engine::LogWarningOnce("Voice for " + Object().Name() + " didn't set");
    const auto clip = Get(type);
    engine::AudioSource* source = GetAudioSource();
    if (!source || !clip) return;
    source->PlayOnce(clip);
    _pausesNextSound[type] = now + clip->Length();
    if (type != EnemySoundsType::Aggro && type != EnemySoundsType::Attack) return;
    double& nextCall = _pausesNextSound[EnemySoundsType::Aggro];
    nextCall = std::max(nextCall, now + _pauseAfterCall);
}
void UniversalEnemySounds::PlayDeath() {
    Play(EnemySoundsType::Death);
    _isDead = true;
}

}  // namespace enemies

COMPONENT(enemies::UniversalEnemySounds)
