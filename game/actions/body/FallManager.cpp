#include "game/actions/body/FallManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Clock.h"
#include "game/actions/arms/AnimationJump.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/places/PlayerSounds.h"
#include "game/app/save/PlayerManager.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/levels/ExpData.h"
#include "game/world/flight/FlyManager.h"

#include <algorithm>

namespace actions {
namespace {

constexpr float FallingSpeed = -0.5f;
constexpr float ReplaceHeight = 5;  // a longer fall ends the carrying of buildings: one from the lookout ends on deck
constexpr int MostDamagePercentOnRaft = 10;

bool Holds(const FallValue& band, float height) { return band.FromAltitude < height && height <= band.ToAltitude; }

}  // namespace

FallManager::FallManager(FallManagerNeeds needs)
    : FallManagerNeeds(needs), _settings(_table.Settings()), _oldPlace(_movement.Position().y) {
    _movement.PutDown.Listen(this, &FallManager::SetPosition);
    _fallAddInvulnerable.Listen(this, &FallManager::SetInvulnerableTime);
    _scenes.Loaded.Listen(this, [this](engine::Scene&, engine::LoadMode) { SetInvulnerableTime(INVULNERABLE_TIME); });
    _scenes.Unloaded.Listen(this, [this](engine::Scene&) { SetInvulnerableTime(INVULNERABLE_TIME); });
    SetInvulnerableTime(INVULNERABLE_TIME);
}

void FallManager::SetPosition(float height) {
    _oldPlace = height;
    _distance = 0;
    IsFall = _playingSoundFall = false;
}
void FallManager::SetInvulnerableTime(float seconds) { _endInvulnerableTime = _clock.Real() + seconds; }

void FallManager::LateTick() {
    if (_endInvulnerableTime >= _clock.Real())
        _distance = 0;
    else if (_movement.Velocity().y < FallingSpeed && !_movement.Grounded() && !_movement.UseLadder())
        Fall();
    else if (!IsFall || _movement.Grounded() || _movement.UseLadder())
        Land();  // a fall that an opened screen holds up in the air goes on afterwards
}

void FallManager::Fall() {
    const float place = _movement.Position().y;
    _distance += _oldPlace - place;
    _oldPlace = place;
    IsFall = true;
    if (!_playingSoundFall) CheckFallSound();
    if (_distance > ReplaceHeight) _resetReplace.Fire();
}

void FallManager::Land() {
    if (IsFall) {
        if (!_fallInsurance.IsReturning()) {
            Score();
            _animationJump.Land(_distance);
            _playingSoundFall = false;
        }
        IsFall = false;
        if (_distance > ReplaceHeight) _resetReplace.Fire();
    }
    _distance = 0;
    _oldPlace = _movement.Position().y;
}

void FallManager::CheckFallSound() {
    const float depth = _movement.GetDistanceToEarth();
    _playingSoundFall = std::any_of(_settings.FallValues.begin(), _settings.FallValues.end(),
                                    [&](const FallValue& band) { return band.PlayFallSound && Holds(band, depth); });
    if (_playingSoundFall && _movement.Sounds()) _movement.Sounds()->PlayFall();
}

void FallManager::Score() {
    const auto band = std::find_if(_settings.FallValues.begin(), _settings.FallValues.end(),
                                   [this](const FallValue& each) { return Holds(each, _distance); });
    if (_distance <= 0 || band == _settings.FallValues.end()) {
        if (!_manAttacher.IsAttached()) world::FlyManager::SetIsFly(false);
        return;
    }
    if (band->PlayLandSound && _movement.Sounds()) _movement.Sounds()->PlayLand();
    DoDamage(band->DamagePercent);
}

void FallManager::DoDamage(int percent) {
    if (!_movement.IsOutRaft()) percent = std::min(percent, MostDamagePercentOnRaft);
    const app::PlayerJson* player = _player.GetPlayerJson();
    const float health = _expData.HpOnLevel(player ? player->Level : 0);
    _damage.Fire(false, "Fall", engine::RoundToInt(static_cast<float>(percent) * health / 100));
}

}  // namespace actions

SERVICE(actions::FallManager)
