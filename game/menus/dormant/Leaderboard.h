#pragma once
// A table of scores in which the player stands among invented people.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "game/framework/tables/Table.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace framework {
struct IDataService;
}

namespace menus {

struct NicknamesData final : engine::Trackable {
    std::vector<std::string> List;
    FIELDS(List)
};

// Invents names: each comes once before any comes again.
class Nicknames final : public engine::Implements<> {
public:
    Nicknames(NicknamesData& data, engine::Random& random) : _list(data.List), _random(random) {}
    const std::string& Get();

private:
    const std::vector<std::string>& _list;
    engine::Random& _random;
    std::vector<int> _returned;
};

struct LeaderboardEntry {
    bool User = false;  // the player's own row
    int Position = 0;
    std::string Nickname;
    int Score = 0;
    FIELDS(User, Position, Nickname, Score)
};

class Leaderboard final : public engine::Implements<> {
public:
    Leaderboard(Nicknames& nicknames, framework::IDataService& db, engine::Random& random)
        : _nicknames(nicknames), _db(db), _random(random) {}
    void Load(int count, std::int64_t score);
    void Save();
    const std::vector<LeaderboardEntry>& Entries() const { return _entries; }  // the best first

private:
    Nicknames& _nicknames;
    framework::IDataService& _db;
    engine::Random& _random;
    std::vector<LeaderboardEntry> _entries;
};

}  // namespace menus
