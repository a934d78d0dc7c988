#include "game/creatures/noise/NoiseManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/places/FootStepController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/building/ground/BonfireManager.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseIndicatorManager.h"
#include "game/creatures/noise/NoiseSettings.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>

namespace creatures {
namespace {

constexpr float Fast = 1000;

bool IsShut() { return app::BlockMechanicsService::IsBlocked(app::EMechanic::Noise); }
bool IsOnWood() { return actions::FootStepController::CurrentSurface == actions::Surfaces::Wood; }

}  // namespace

NoiseManager::NoiseManager(NoiseManagerNeeds needs) : NoiseManagerNeeds(needs) {
    _noiseHappened.Listen(this, &NoiseManager::OnHappened);
    _anxietyMax.Listen(this, &NoiseManager::OnAnxietyMax);
    _anxietyDrop.Listen(this, &NoiseManager::OnAnxietyDrop);
}

bool NoiseManager::IsCalm() const { return _pause.Now() < _calmUntil; }
bool NoiseManager::IsBlockNoise() const {
    return building::BonfireManager::PlayerInMonsterProtectCircle || !world::RecallManager::OnSurface ||
           std::ranges::count(_settings.LocationsWithoutNoise, *world::MapLocationManager::CurrentLocation) > 0;
}
bool NoiseManager::IsInGoodPlace() const { return IsOnWood() || IsBlockNoise(); }
bool NoiseManager::IsInDanger() const { return _player.IsOutRaftNow() && !IsInGoodPlace(); }

// --- What is heard ---

void NoiseManager::OnHappened(actions::NoiseType type) {
    if (_pause.Rests() || IsCalm() || !_player.IsOutRaftNow() || IsBlockNoise() || world::MapLocationManager::IsBaseNow)
        return;
    _nextNoise = std::min(_nextNoise + GetNoise(type), _settings.MaxNoise);
    _timeLastNoise = _pause.Now();
}

float NoiseManager::GetNoise(actions::NoiseType type) const {
    if (IsShut()) return 0;
    const NoiseUpValue* row = engine::FindBy(_settings.NoiseUp, &NoiseUpValue::Type, type);
    if (!row) {
        engine::LogError("Задайте значение шума в таблице Noise для " + engine::ToText(type));
        return 0;
    }
    const bool isShot = type == actions::NoiseType::ShootPistol || type == actions::NoiseType::ShootRifle;
    const float skill =
        player::SkillEffectsManager::GetSkillEffectCoefFromDictionary(player::SkillEffectType::LessNoise);
    float noise =
        row->Up * std::max(0.f, skill + offers::PerksManager::GetCurrentCoef(offers::PerkNames::Neatness) - 1);
    noise *= _subscription.Reward().NoiseCoef;
    if (IsOnWood()) noise *= 0.5f;
    if (actions::StealthManager::IsStealth && !isShot) noise *= 0.5f;
    if (type == actions::NoiseType::Bait) noise *= _player.GetWorld().GetClock().Delta();  // it is heard in every frame
    return NEED_FAST_NOISE ? noise * Fast : noise;
}

// --- How the meters move ---

void NoiseManager::Tick() {
    const double now = _pause.Now();
    const auto seconds = static_cast<float>(now - std::exchange(_lastTick, now));
    if (_pause.Rests() || IsCalm()) return;
    NoiseDown(now);
    NoiseChange(seconds);
    _indicator.ShowArrows(AnxietyUp(seconds));
    AnxietyDown(seconds);
    _indicator.ShowAnxiety(_anxiety);
    _indicator.ShowIndicator((_anxiety > 0 || _noise > 0) && _anxiety != _settings.MaxAnxiety);
}

void NoiseManager::NoiseDown(double now) {
    const double quiet = now - _timeLastNoise - _settings.TimeCalmTillNoiseDown;
    if (quiet < 0) {
        _noiseBeforeFall = _noise;
        return;
    }
    _nextNoise = std::max(_noiseBeforeFall - static_cast<float>(quiet) * _settings.DecreaseNoisePerSecond,
                          IsInDanger() ? _anxiety : 0);
}

void NoiseManager::NoiseChange(float seconds) {
    if (IsShut()) return;
    if (_nextNoise != _noise) {
        const float step = _settings.SpeedLineUpdate * seconds;
        _noise = std::min(std::clamp(_nextNoise, _noise - step, _noise + step), _settings.MaxNoise);
        _nextNoise = std::max(_nextNoise, _player.IsOutRaftNow() || !IsBlockNoise() ? _anxiety : 0);
    }
    _indicator.ShowNoise(_noise);
}

bool NoiseManager::AnxietyUp(float seconds) {
    if (IsShut() || _noise < _settings.MaxNoise || !_player.IsOutRaftNow() || IsBlockNoise() ||
        _anxiety == _settings.MaxAnxiety)
        return false;
    SetAnxiety(_anxiety + seconds * (NEED_FAST_NOISE ? Fast : _settings.AnxietyIncreasePerSecond), true);
    if (_anxiety < _settings.MaxAnxiety) return true;
    _anxietyMax.Fire(true);
    return false;
}

void NoiseManager::AnxietyDown(float seconds) {
    const float least = IsOnWood() ? _settings.MaxAnxiety / 2 : 0;
    if (IsShut() || IsInDanger() || _anxiety <= least || _noise > 0) return;  // it falls only in silence
    if (_anxiety >= _settings.MaxAnxiety) _anxietyMax.Fire(false);
    SetAnxiety(std::max(least, _anxiety - seconds * _settings.AnxietyDecreasePerSecond), false);
}

void NoiseManager::SetAnxiety(float anxiety, bool up) {
    if (IsShut()) return;
    _anxiety = up ? std::max(_anxiety, anxiety) : std::min(_anxiety, anxiety);
    _anxietyChange.Fire(_anxiety, up);
}

bool NoiseManager::IsAnxietyMax() const { return _anxiety >= _settings.MaxAnxiety; }
void NoiseManager::OnAnxietyMax(bool isMax) {
    if (isMax) _anxiety = _settings.MaxAnxiety;
}

void NoiseManager::OnAnxietyDrop(float blockTime) {
    if (blockTime > 0) _calmUntil = _pause.Now() + blockTime;
    _noise = _nextNoise = _noiseBeforeFall = _anxiety = 0;
    _timeLastNoise = 0;
    _indicator.ShowNoise(0);
    _indicator.ShowAnxiety(0);
    _indicator.ShowArrows(false);
    _indicator.ShowIndicator(false);
    SetAnxiety(0, false);
}

}  // namespace creatures

SERVICE(creatures::NoiseManager)
TABLE(creatures::NoiseSettings, "NoiseSettings")
