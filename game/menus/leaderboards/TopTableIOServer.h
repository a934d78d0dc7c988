#pragma once
#include "game/menus/leaderboards/ITopTableIO.h"

namespace menus {

class ServerGetMyPlace;
class ServerGetTop;
class ServerSendName;
class ServerSendScore;
class ServerStartTournament;

struct TopTableIOServerNeeds {
    using FromContainer = void;
    GetServerTime& _serverTime;
    ServerCreateId& _serverCreateId;
    ServerSendName& _sendName;
    ServerSendScore& _sendScore;
    ServerGetTop& _serverGetTop;
    ServerStartTournament& _startTournament;
    ServerGetMyPlace& _serverGetMyPlace;
};

// Who asks for a tournament's table while it starts is answered once that is known; of several the latest.
class TopTableIOServer final : public engine::Implements<ITopTableIO>, TopTableIOServerNeeds {
public:
    explicit TopTableIOServer(TopTableIOServerNeeds needs) : TopTableIOServerNeeds(needs) {}
    void GetTime(GetServerTime::Result result) override;
    void CreateId(const std::string& name, ServerCreateId::Result result) override;
    void SendScore(const UserData& user, int score, Done result) override;
    void SendName(const UserData& user, const std::string& name, Done result) override;
    void GetGlobalTable(Table result) override;
    void GetMyGlobalPlace(const UserData& user, Place result) override;
    void StartTournament(int tournament, int hours, const UserData& user, Done result) override;
    void GetTournamentTable(int tournament, Table result) override;
    void GetMyTournamentPlace(int tournament, const UserData& user, Place result) override;

private:
    void OnStartTournament(TopTableIOResult result);
    bool _isWaitingStartTournament = false;
    int _waitingTournament = 0;
    Table _waitingResult;
};

// Answers at once, the same to everybody.
class TopTableIOTest final : public engine::Implements<ITopTableIO> {
public:
    explicit TopTableIOTest(GetServerTime& serverTime) : _serverTime(serverTime) {}
    void GetTime(GetServerTime::Result result) override { _serverTime.GetTime(std::move(result)); }
    void CreateId(const std::string& name, ServerCreateId::Result result) override;
    void SendScore(const UserData& user, int score, Done result) override;
    void SendName(const UserData& user, const std::string& name, Done result) override;
    void GetGlobalTable(Table result) override;
    void GetMyGlobalPlace(const UserData& user, Place result) override;
    void StartTournament(int tournament, int hours, const UserData& user, Done result) override;
    void GetTournamentTable(int tournament, Table result) override;
    void GetMyTournamentPlace(int tournament, const UserData& user, Place result) override;

private:
    GetServerTime& _serverTime;
};

}  // namespace menus
