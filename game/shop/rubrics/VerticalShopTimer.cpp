#include "game/shop/rubrics/VerticalShopTimer.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/shop/rubrics/VerticalShopData.h"

#include <algorithm>

namespace shop {
namespace {

constexpr std::int64_t second = framework::BaseTimeProvider::TicksPerSecond, minute = 60 * second, hour = 60 * minute,
                       day = 24 * hour;

}  // namespace

AVerticalShopTimer::AVerticalShopTimer(std::string saveKey, VerticalShopTimerNeeds needs)
    : VerticalShopTimerNeeds(needs), _saveKey(std::move(saveKey)) {
    _endGameTimer.Listen(this, [this](int id) {
        if (id == _timerId) End();
    });
}

// However far the device's clock is set back, nobody waits longer than a day.
std::int64_t AVerticalShopTimer::GetTicksToUpdate() const {
    return std::clamp<std::int64_t>(_updateTime - _time.GetTicks(), 0, day);
}

void AVerticalShopTimer::Begin() {
    const std::int64_t now = _time.GetTicks();
    _updateTime = _dataService.GetLong(_saveKey);
    if (!_updateTime || _updateTime > now + day) {  // none yet, or from a clock that was ahead
        _updateTime = Next(now);
        _dataService.SetLong(_saveKey, _updateTime);
        _dataService.Save();
    }
    if (GetTicksToUpdate() > 0)
        StartTimer();
    else
        End();
}
void AVerticalShopTimer::Stop() { _gameTimer.StopTimer(_timerId, false); }

// A timer may end a moment early: the next hour is never the same one again.
void AVerticalShopTimer::End() {
    _updateTime = Next(std::max(_time.GetTicks(), std::min(_updateTime, _time.GetTicks() + minute) + second));
    _dataService.SetLong(_saveKey, _updateTime);
    _dataService.Save();
    StartTimer();
    OnEnd.Fire();
}
void AVerticalShopTimer::StartTimer() {
    const std::int64_t seconds = (GetTicksToUpdate() + second - 1) / second;
    _timerId = _gameTimer.StartWithoutSave(static_cast<float>(seconds), false, true);
}

std::int64_t AVerticalShopTimer::Next(std::int64_t after) const {
    const std::vector<std::string> parts = engine::Split(UpdateTime(), ":");
    const auto number = [&](std::size_t part) {
        int value = 0;
        return part < parts.size() && engine::Parse(parts[part], value) ? value : 0;
    };
    const std::int64_t today = after - after % day + number(0) * hour + number(1) * minute;
    return after < today ? today : today + day;
}

const std::string& GlobalShopUpdateTimer::UpdateTime() const { return _verticalShopData.ShopUpdateTime(); }
const std::string& RotaryShopUpdateTimer::UpdateTime() const { return _verticalShopData.RotaryShopUpdateTime(); }

}  // namespace shop

SERVICE(shop::GlobalShopUpdateTimer)
SERVICE(shop::RotaryShopUpdateTimer)
