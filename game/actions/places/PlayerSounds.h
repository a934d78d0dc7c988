/*
 * Ties kinds of body sounds to lists of weighted clips. The public Play methods each name one kind
 * and go through the private Play, which searches _playerSounds for it, so a caller never handles
 * types or clips.
 */
#pragma once
#include "game/enemies/sounds/UniversalEnemySounds.h"

namespace actions {

ENUM(EMainCharacterSoundType, FallInsuranceRopeTightness, FallInsuranceRopeBreak, Fall, Land, Jump)

struct PlayerSoundTypeValue {
    EMainCharacterSoundType Type = EMainCharacterSoundType::Fall;
    std::vector<enemies::WeightedClip> List;
    FIELDS(Type, List)
};

// The player's voice, and what his body sounds like.
class PlayerSounds final : public enemies::UniversalEnemySounds {
public:
    FIELDS_AFTER(enemies::UniversalEnemySounds, _playerSounds)
    void PlayFallInsuranceRopeTightness() { Play(EMainCharacterSoundType::FallInsuranceRopeTightness); }
    void PlayFallInsuranceRopeBreak() { Play(EMainCharacterSoundType::FallInsuranceRopeBreak); }
    void PlayFall() { Play(EMainCharacterSoundType::Fall); }
    void PlayLand() { Play(EMainCharacterSoundType::Land); }
    void StopPlay();

private:
    void Play(EMainCharacterSoundType type);
    // Needs an entry for a type before that type can sound; without one Play logs an error and
    // returns.
    std::vector<PlayerSoundTypeValue> _playerSounds;
};

}  // namespace actions
