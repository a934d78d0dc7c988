#pragma once
// The player's saved record.

#include "engine/core/Maths.h"
#include "game/items/storage/StorageJson.h"
#include "game/items/table/Ingredient.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace app {

ENUM(RespawnType, None, NewGame, Free, Video, Watch, Subscription, OneWay)

// A scale of the player, as saved.
struct Status {
    int Value = 0;
    float AdvTimer = 0;
    float Timer = 0;
    int Step = 0;  // index among its alerts
    FIELDS(Value, AdvTimer, Timer, Step)
    bool operator==(const Status&) const = default;
};

struct LongEntry {
    std::string Key;
    std::int64_t Value = 0;
    FIELDS(Key, Value)
    bool operator==(const LongEntry&) const = default;
};
struct StringEntry {
    std::string Key, Value;
    FIELDS(Key, Value)
    bool operator==(const StringEntry&) const = default;
};

struct PlayerJson {
    engine::Vector3 Position;  // on the raft
    int Level = 0;             // shown one higher
    std::string Name = "Player";
    float CurrentExpirience = 0;  // within the level
    int Dublon = 0;
    std::vector<LongEntry> Coins;  // the other currencies
    bool IsDie = false;
    app::RespawnType RespawnType = RespawnType::None;
    std::string Death;
    Status Hunger, Thirst, Health;
    std::optional<std::vector<items::StorageJson>> Containers;
    std::vector<std::string> UidEntries;  // the names of Entries, in the same order
    std::optional<std::vector<LongEntry>> Entries;
    std::vector<std::string> UidStringEntries;
    std::optional<std::vector<StringEntry>> StringEntries;
    std::optional<std::vector<items::Ingredient>> SavedItems;  // the player takes them into his next game
    float TotalPlayerTime = 0, CurrentWorldTime = 0;
    bool ToCharacteristic = false;
    FIELDS(Position, Level, Name, CurrentExpirience, Dublon, Coins, IsDie, RespawnType, Death, Hunger, Thirst, Health,
           Containers, UidEntries, Entries, UidStringEntries, StringEntries, SavedItems, TotalPlayerTime,
           CurrentWorldTime, ToCharacteristic)
    bool operator==(const PlayerJson&) const = default;
};

}  // namespace app
