#include "game/enemies/sounds/UniversalEnemySounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"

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

void UniversalEnemySounds::Play(EnemySoundsType type) {
    const EnemySoundTypeValue* sounds = engine::FindBy(_enemySounds, &EnemySoundTypeValue::Type, type);
    const auto clip = sounds ? Pick(sounds->List) : nullptr;
    if (engine::AudioSource* source = GetAudioSource(); source && clip) source->PlayOnce(clip);
}

}  // namespace enemies

COMPONENT(enemies::UniversalEnemySounds)
