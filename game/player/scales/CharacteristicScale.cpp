#include "game/player/scales/CharacteristicScale.h"

#include "game/player/scales/CharacteristicsData.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <stdexcept>

namespace player {
namespace {

int Sum(int a, int b, int least, int most) {
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{a} + b, least, most));
}

}  // namespace

CharacteristicScale::CharacteristicScale(const CharacteristicData& row)
    : _range{row.Uid, row.CommonRange.Max, row.CommonRange.Min}, _loop(row.IsLoop), _value(row.Value) {
    for (const RangeName& band : row.Intervals) _states.push_back({band.Name, band.Max, band.Min});
}
void CharacteristicScale::Begin(engine::Callback<std::string> announce) {
    _announce = std::move(announce);
    RefreshCurrentState();
}

void CharacteristicScale::Change(const ChangesData& change) {
    const int goal = change.Goal, value = change.Value;
    switch (change.Type) {
        case EffectType::up:
            if (_value >= goal) return;
            IncValue(value, Min(), goal);
            break;
        case EffectType::down:
            if (_value <= goal) return;
            IncValue(-value, goal, Max());
            break;
        case EffectType::maxLimit:
            _range.Max = Sum(Max(), goal, Min(), std::numeric_limits<int>::max());
            break;
        case EffectType::minLimit:
            _range.Min = Sum(Min(), goal, std::numeric_limits<int>::min(), Max());
            break;
        case EffectType::to:  // only lowers
            IncValue(goal == _value ? 0 : goal > _value ? value : -value, std::min(0, _value), std::max(0, _value));
            break;
        case EffectType::increment:
            IncValue(value, std::min(0, _value), std::max(goal, _value));
            break;
        default:
            throw std::out_of_range("a scale knows no change of the type " + engine::ToText(change.Type));
    }
    _onChange(_value, Min(), Max());
}

void CharacteristicScale::IncValue(int step, int from, int to) {
    const int next = Loop(Sum(_value, step, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
    _value = std::max(std::max(from, Min()), std::min(next, std::min(to, Max())));
    RefreshCurrentState();
}
int CharacteristicScale::Loop(int value) const {
    const int size = Max() - Min();
    if (!_loop || size <= 0) return value;
    if (value >= Max()) return (value + Max()) % size + Min();
    return value < Min() ? Max() - (Max() - value) % size : value;
}

// The value and its band stand before anybody hears of them: who listens may change the scale again.
void CharacteristicScale::RefreshCurrentState() {
    const auto found =
        std::find_if(_states.begin(), _states.end(), [this](const Interval& band) { return IsIn(band); });
    const Interval* const old = std::exchange(_state, found == _states.end() ? nullptr : &*found);
    if (old == _state) return;
    auto announce = [this](const Interval* band, const char* event) {
        if (band) _announce(Name() + "." + band->Name + event);
    };
    announce(_state, ".on");
    announce(old, ".off");
}
bool CharacteristicScale::IsIn(const Interval& band) const {
    if (_loop && band.Max < band.Min) return _value <= band.Max || band.Min <= _value;  // over the end, like a night
    return band.Min <= _value && _value <= band.Max;
}

CharacteristicValue::CharacteristicValue(const CharacteristicData& row) : _name(row.Uid), _value(row.Value) {}
void CharacteristicValue::Change(const ChangesData& change) {
    _value = Sum(_value, change.Value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max());
    _onChange(_value, _value, _value);
}

}  // namespace player
