#include "game/craft/stamina/CraftStaminaManager.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/app/server/GetServerTime.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/player/record/StartIngridients.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>
#include <cmath>

namespace craft {
namespace {

constexpr const char* FullNextTime = "craft.stamina.add.to.full";
constexpr float MostOfStart = 1.5f;  // a new pool is two thirds full
constexpr std::int64_t Minute = 60 * engine::Clock::TicksPerSecond;

using player::SkillEffectsManager, player::SkillEffectType;
int Rounded(float points) { return static_cast<int>(std::nearbyint(points)); }

}  // namespace

CraftStaminaManager::CraftStaminaManager(CraftStaminaManagerNeeds needs) : CraftStaminaManagerNeeds(needs) {
    const auto start = static_cast<float>(_startIngridients.StartCraftStamina());
    if (!(_saved->Max > 0 && _saved->Max < 100 * start)) {
        *_saved = {.Current = start, .Max = start};
        _saved.Save();
    }
    if (_dataService.GetBool(FullNextTime, false)) IsNeedAddToFull = true;
}

void CraftStaminaManager::FillNextTime(framework::IDataService& dataService) {
    IsNeedAddToFull = true;
    dataService.SetBool(FullNextTime, true);
    dataService.Save();
}

float CraftStaminaManager::Most() const {
    return _saved->Max * MostOfStart *
           SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::StaminaStation);
}
float CraftStaminaManager::Current() const { return std::clamp(_saved->Current, 0.f, Most()); }
StaminaGetValue CraftStaminaManager::Snapshot() const {
    return {Rounded(Current()), Rounded(Most()), _saved->LastTimePlus};
}
StaminaGetValue CraftStaminaManager::Get() {
    if (IsNeedAddToFull) {
        IsNeedAddToFull = false;
        _dataService.SetBool(FullNextTime, false);
        Add(1000);
    }
    return Snapshot();
}

bool CraftStaminaManager::AddPoints(float points) {
    _saved->Current = std::min(Current() + points, Most());
    const bool isFull = _saved->Current >= Most();
    if (isFull) _saved->LastTimePlus = 0;
    _saved.Save();
    return isFull;
}
void CraftStaminaManager::Add(int points) {
    AddPoints(static_cast<float>(points));
    _onChange.Fire(Snapshot());
}
void CraftStaminaManager::Spend(int points) {
    _saved->Current = std::max(Current() - static_cast<float>(points), 0.f);
    _saved.Save();
    _onChange.Fire(Snapshot());
    CheckRefill();
}

void CraftStaminaManager::ListenChangeStamina(engine::Callback<StaminaGetValue> onChange) {
    _onChange.Listen(std::move(onChange));
    CheckRefill();
}
void CraftStaminaManager::Tick() {
    if (!_onChange.HasListeners() || _clock.Real() < _nextCheck) return;
    _nextCheck = _clock.Real() + 1;
    CheckRefill();
}
void CraftStaminaManager::CheckRefill() {
    const StaminaGetValue now = Snapshot();
    if (now.Current >= now.Max) return;
    _serverTime.GetTime({this, [this](std::int64_t time, app::TopTableIOResult result) {
                             if (result == app::TopTableIOResult::Ok) Refill(time);
                         }});
}

void CraftStaminaManager::Refill(std::int64_t now) {
    const std::int64_t period = std::max(_extraSettings.StaminaPeriodMinute, 1) * Minute;
    std::int64_t& from = _saved->LastTimePlus;
    if (from == 0 || from > now) {  // the clock starts, or was set back
        from = now;
        _saved.Save();
    } else if (const std::int64_t periods = (now - from) / period) {
        const float points = _extraSettings.StaminaPerPeriod *
                             SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::Earner);
        if (!AddPoints(points * static_cast<float>(periods))) from += periods * period;
    }
    _onChange.Fire(Snapshot());
}

}  // namespace craft

SERVICE(craft::CraftStaminaManager)
