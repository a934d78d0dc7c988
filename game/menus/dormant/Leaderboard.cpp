#include "game/menus/dormant/Leaderboard.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace menus {

const std::string& Nicknames::Get() {
    const int count = static_cast<int>(_list.size());
    int index = 0;
    do index = _random.Int(0, 10 * count) % count;
    while (std::ranges::count(_returned, index) && static_cast<int>(_returned.size()) < count);
    if (static_cast<int>(_returned.size()) > count) _returned.clear();
    _returned.push_back(index);
    return _list[index];
}

void Leaderboard::Load(int count, std::int64_t score) {
    constexpr float Span = 1.4f;
    const auto middle = static_cast<float>(score);
    const int low = engine::ToInt(middle / Span), high = low == 0 ? 100 : engine::ToInt(middle * Span);
    _entries.resize(std::max(count, 0));
    for (LeaderboardEntry& entry : _entries) entry = {.Nickname = _nicknames.Get(), .Score = _random.Int(low, high)};
    std::ranges::stable_sort(_entries, std::greater(), &LeaderboardEntry::Score);
    const std::int64_t top = _entries.empty() ? 0 : _entries.front().Score;
    int position = static_cast<int>(846 - top * 846 / 30000);
    for (LeaderboardEntry& entry : _entries) entry.Position = position++;
    Save();
}

void Leaderboard::Save() {
    _db.SetInt("Entries", static_cast<int>(_entries.size()));
    for (std::size_t i = 0; i < _entries.size(); ++i) _db.SetObject(engine::ToText(i), _entries[i]);
    _db.Save();
}

}  // namespace menus

TABLE(menus::NicknamesData, "Nicknames")
SERVICE(menus::Nicknames)
SERVICE(menus::Leaderboard)
