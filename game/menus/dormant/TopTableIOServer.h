#pragma once
#include "game/menus/dormant/ITopTableIO.h"

namespace menus {

class ServerGetMyPlace;
class ServerGetTop;
class ServerSendName;
class ServerSendScore;
class ServerStartTournament;

struct TopTableIOServerNeeds {
    using FromContainer = void;
    app::GetServerTime& _serverTime;
    app::ServerCreateId& _serverCreateId;
    ServerSendName& _sendName;
    ServerSendScore& _sendScore;
    ServerGetTop& _serverGetTop;
    ServerStartTournament& _startTournament;
    ServerGetMyPlace& _serverGetMyPlace;
};

// Asks the game's server. A question for a tournament's table that comes while the tournament starts is answered once
// it has; of several such questions only the latest.
class TopTableIOServer final : public engine::Implements<ITopTableIO>, TopTableIOServerNeeds {
public:
    explicit TopTableIOServer(TopTableIOServerNeeds needs) : TopTableIOServerNeeds(needs) {}
    void GetTime(app::GetServerTime::Result result) override;
    void CreateId(const std::string& name, app::ServerCreateId::Result result) override;
    void SendScore(const app::UserData& user, int score, Done result) override;
    void SendName(const app::UserData& user, const std::string& name, Done result) override;
    void GetGlobalTable(Table result) override;
    void GetMyGlobalPlace(const app::UserData& user, Place result) override;
    void StartTournament(int tournament, int hours, const app::UserData& user, Done result) override;
    void GetTournamentTable(int tournament, Table result) override;
    void GetMyTournamentPlace(int tournament, const app::UserData& user, Place result) override;

private:
    void OnStartTournament(app::TopTableIOResult result);
    bool _isWaitingStartTournament = false;
    int _waitingTournament = 0;
    Table _waitingResult;
};

// Stands in for the server: answers at once, and always the same.
class TopTableIOTest final : public engine::Implements<ITopTableIO> {
public:
    explicit TopTableIOTest(app::GetServerTime& serverTime) : _serverTime(serverTime) {}
    void GetTime(app::GetServerTime::Result result) override { _serverTime.GetTime(std::move(result)); }
    void CreateId(const std::string& name, app::ServerCreateId::Result result) override;
    void SendScore(const app::UserData& user, int score, Done result) override;
    void SendName(const app::UserData& user, const std::string& name, Done result) override;
    void GetGlobalTable(Table result) override;
    void GetMyGlobalPlace(const app::UserData& user, Place result) override;
    void StartTournament(int tournament, int hours, const app::UserData& user, Done result) override;
    void GetTournamentTable(int tournament, Table result) override;
    void GetMyTournamentPlace(int tournament, const app::UserData& user, Place result) override;

private:
    app::GetServerTime& _serverTime;
};

}  // namespace menus
