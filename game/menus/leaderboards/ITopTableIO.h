#pragma once
// A table of scores for all players, and tournaments that run for some hours. No window shows them yet, and no
// installer binds them.

#include "game/menus/server/GetServerTime.h"
#include "game/menus/server/ServerCreateId.h"

#include <string>
#include <vector>

namespace menus {

struct TopTableValue {
    std::int64_t Id = 0;
    int Place = 0;     // from 1
    std::string Name;  // empty for the player's own place
    int Score = 0;
};

struct ITopTableIO {
    using Done = engine::Callback<TopTableIOResult>;
    using Table = engine::Callback<const std::vector<TopTableValue>&, TopTableIOResult>;  // empty unless it is Ok
    using Place = engine::Callback<const TopTableValue&, TopTableIOResult>;
    virtual ~ITopTableIO() = default;

    virtual void GetTime(GetServerTime::Result result) = 0;
    virtual void CreateId(const std::string& name, ServerCreateId::Result result) = 0;
    virtual void SendScore(const UserData& user, int score, Done result) = 0;
    virtual void SendName(const UserData& user, const std::string& name, Done result) = 0;
    virtual void GetGlobalTable(Table result) = 0;
    virtual void GetMyGlobalPlace(const UserData& user, Place result) = 0;
    virtual void StartTournament(int tournament, int hours, const UserData& user, Done result) = 0;
    virtual void GetTournamentTable(int tournament, Table result) = 0;
    virtual void GetMyTournamentPlace(int tournament, const UserData& user, Place result) = 0;
};

}  // namespace menus
