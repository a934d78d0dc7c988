#include "game/menus/dormant/TopTableIOServer.h"

#include "engine/container/Service.h"
#include "game/framework/utilities/D.h"
#include "game/menus/dormant/TopTableCommands.h"

#include <utility>

namespace menus {

void TopTableIOServer::GetTime(app::GetServerTime::Result result) { _serverTime.GetTime(std::move(result)); }
void TopTableIOServer::CreateId(const std::string& name, app::ServerCreateId::Result result) {
    _serverCreateId.Run(name, std::move(result));
}
void TopTableIOServer::SendScore(const app::UserData& user, int score, Done result) {
    _sendScore.Run(user, score, std::move(result));
}
void TopTableIOServer::SendName(const app::UserData& user, const std::string& name, Done result) {
    _sendName.Run(user, name, std::move(result));
}
void TopTableIOServer::GetGlobalTable(Table result) { _serverGetTop.RunGlobal(std::move(result)); }
void TopTableIOServer::GetMyGlobalPlace(const app::UserData& user, Place result) {
    _serverGetMyPlace.RunGlobal(user, std::move(result));
}
void TopTableIOServer::GetMyTournamentPlace(int tournament, const app::UserData& user, Place result) {
    _serverGetMyPlace.RunTournament(tournament, user, std::move(result));
}

void TopTableIOServer::StartTournament(int tournament, int hours, const app::UserData& user, Done result) {
    _isWaitingStartTournament = true;
    _startTournament.Run(tournament, hours, user,
                         {this, [this, result = std::move(result)](app::TopTableIOResult code) {
                              OnStartTournament(code);
                              result(code);
                          }});
}
void TopTableIOServer::GetTournamentTable(int tournament, Table result) {
    if (!_isWaitingStartTournament) return _serverGetTop.RunTournament(tournament, std::move(result));
    _waitingTournament = tournament;
    _waitingResult = std::move(result);
}
void TopTableIOServer::OnStartTournament(app::TopTableIOResult result) {
    _isWaitingStartTournament = false;
    Table waiting = std::exchange(_waitingResult, {});
    if (!waiting) return;
    if (result == app::TopTableIOResult::Ok)
        _serverGetTop.RunTournament(_waitingTournament, std::move(waiting));
    else
        waiting({}, result);
}

void TopTableIOTest::CreateId(const std::string&, app::ServerCreateId::Result result) {
    const app::UserData user{1, "test"};
    result(&user, "Tester", app::TopTableIOResult::Ok);
}
void TopTableIOTest::SendScore(const app::UserData&, int score, Done result) {
    framework::D::LogFormat("send score {0}", score);
    result(app::TopTableIOResult::Ok);
}
void TopTableIOTest::SendName(const app::UserData&, const std::string& name, Done result) {
    framework::D::LogFormat("send name {0}", name);
    result(app::TopTableIOResult::Ok);
}
void TopTableIOTest::GetGlobalTable(Table result) {
    std::vector<TopTableValue> table;
    for (int score : {10000, 5400, 4800, 4000, 3800, 2500, 1400, 800, 500, 400}) {
        const int place = static_cast<int>(table.size()) + 1;
        table.push_back({place, place, "Player " + std::to_string(place), score});
    }
    result(table, app::TopTableIOResult::Ok);
}
void TopTableIOTest::GetMyGlobalPlace(const app::UserData& user, Place result) {
    result({user.Id, 1555, "Tester", 1}, app::TopTableIOResult::Ok);
}
void TopTableIOTest::StartTournament(int, int, const app::UserData&, Done result) { result(app::TopTableIOResult::Ok); }
void TopTableIOTest::GetTournamentTable(int, Table result) { GetGlobalTable(std::move(result)); }
void TopTableIOTest::GetMyTournamentPlace(int, const app::UserData& user, Place result) {
    GetMyGlobalPlace(user, std::move(result));
}

}  // namespace menus

SERVICE(menus::TopTableIOServer)
SERVICE(menus::TopTableIOTest)
