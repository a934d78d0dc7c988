#pragma once
#include "game/app/save/PlayerJson.h"

#include <algorithm>

namespace stations {

// What a fire still gives: seconds of work, in an entry of the station. No station has one.
class Heat {
public:
    explicit Heat(app::LongEntry& calories) : _calories(calories) {}
    int Amount() const { return static_cast<int>(_calories.Value); }
    void Consume(int seconds) { _calories.Value = std::max<std::int64_t>(_calories.Value - seconds, 0); }

private:
    app::LongEntry& _calories;
};

}  // namespace stations
