#pragma once
// A table of scores for all players, and tournaments that run for some hours. No window shows them yet, and no
// installer binds them.

#include "game/app/dormant/ServerCreateId.h"
#include "game/app/server/GetServerTime.h"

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
    using Done = engine::Callback<app::TopTableIOResult>;
    using Table = engine::Callback<const std::vector<TopTableValue>&, app::TopTableIOResult>;  // empty unless it is Ok
    using Place = engine::Callback<const TopTableValue&, app::TopTableIOResult>;
    virtual ~ITopTableIO() = default;

    virtual void GetTime(app::GetServerTime::Result result) = 0;
    virtual void CreateId(const std::string& name, app::ServerCreateId::Result result) = 0;
    virtual void SendScore(const app::UserData& user, int score, Done result) = 0;
    virtual void SendName(const app::UserData& user, const std::string& name, Done result) = 0;
    virtual void GetGlobalTable(Table result) = 0;
    virtual void GetMyGlobalPlace(const app::UserData& user, Place result) = 0;
    virtual void StartTournament(int tournament, int hours, const app::UserData& user, Done result) = 0;
    virtual void GetTournamentTable(int tournament, Table result) = 0;
    virtual void GetMyTournamentPlace(int tournament, const app::UserData& user, Place result) = 0;
};

}  // namespace menus
