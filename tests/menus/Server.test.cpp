// What the game asks its server, and how it takes the answers.

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/Resources.h"
#include "engine/web/Web.h"
#include "game/app/dormant/ServerCommandPath.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/storage/IDataService.h"
#include "game/menus/dormant/Leaderboard.h"
#include "game/menus/dormant/TopTableCommands.h"
#include "game/menus/dormant/TopTableIOServer.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

using namespace engine;
using namespace menus;

namespace {

std::string Name(app::TopTableIOResult code) { return Format("{0}", code); }

struct Server {
    Play game{{.Scene = "Game"}};
    std::string answer;
    int status = 200;
    std::vector<std::string> asked;
    Web& web = game.Get<Web>();
    Reachability& reach = game.Get<Reachability>();
    app::ExtraSettings settings;
    app::ServerCreateId create{web, reach, settings};
    ServerSendName sendName{web, reach, settings};
    ServerSendScore sendScore{web, reach, settings};
    ServerGetTop top{web, reach, settings};
    ServerStartTournament start{web, reach, settings};
    ServerGetMyPlace place{web, reach, settings};
    TopTableIOServer server{{game.Get<app::GetServerTime>(), create, sendName, sendScore, top, start, place}};

    Server() {
        FromJson(R"({"_serverName":"http://server.test"})", settings);
        web.Serve(settings.ServerName(), [this](const WebRequest& request) {
            std::string text = request.Url.substr(settings.ServerName().size());
            for (const auto& [name, value] : request.Form) text += " " + name + "=" + value;
            asked.push_back(text);
            return status < 400 ? WebAnswer{.Outcome = WebAnswer::End::Answered, .Status = status, .Body = answer}
                                : WebAnswer{.Outcome = WebAnswer::End::ProtocolError, .Status = status, .Error = "no"};
        });
    }
    std::string Asked() { return game.Frames(3), asked.empty() ? "" : std::exchange(asked, {}).back(); }
};

}  // namespace

TEST(Server, GivesAnIdAndTakesNameAndScore) {
    Server s;
    std::string told;
    auto onUser = [&](const std::string& name, const std::string& answer) {
        s.answer = answer;
        s.server.CreateId(name,
                          {&s.game, [&](const app::UserData* user, const std::string& as, app::TopTableIOResult code) {
                               told = (user ? std::to_string(user->Id) + " " + user->Password : "nobody") + " " + as +
                                      " " + Name(code);
                           }});
        return s.Asked();
    };
    EXPECT_EQ("raft/player/generate", onUser("Player", R"({"id":7,"password":"p","name":"Ann"})"));
    EXPECT_EQ("7 p Ann Ok", told);
    EXPECT_EQ("raft/player/generate?name=Ann%20M", onUser("Ann M", "nonsense"));
    EXPECT_EQ("nobody  Error", told);

    const app::UserData user{7, "p"};
    const ITopTableIO::Done done{&s.game, [&](app::TopTableIOResult code) { told = Name(code); }};
    s.server.SendName(user, "Ann M", done);
    EXPECT_EQ("raft/player/save id=7 password=p name=Ann M", s.Asked());
    EXPECT_EQ("Ok", told);
    s.status = 201;
    s.server.SendScore(user, 30, done);
    EXPECT_EQ("raft/player/save id=7 password=p score=30", s.Asked());
    EXPECT_EQ("Error", told) << "200 alone says that it is kept";
    s.game.GetOutside().GetStandIns().Reachable = false;
    s.server.SendScore(user, 30, done);
    EXPECT_EQ("", s.Asked());
    EXPECT_EQ("NoInet", told);
}

TEST(Server, TellsTablesAndPlaces) {
    Server s;
    std::string told;
    const ITopTableIO::Table table{&s.game, [&](const std::vector<TopTableValue>& rows, app::TopTableIOResult code) {
                                       told += Name(code);
                                       for (const auto& row : rows)
                                           told +=
                                               " " + std::to_string(row.Place) + row.Name + std::to_string(row.Score);
                                   }};
    const ITopTableIO::Place place{&s.game, [&](const TopTableValue& value, app::TopTableIOResult code) {
                                       told += Name(code) + " " + std::to_string(value.Place) + " " +
                                               std::to_string(value.Score);
                                   }};
    auto Told = [&] { return s.game.Frames(3), std::exchange(told, ""); };
    s.answer = R"([{"id":1,"name":"A","score":5},{"id":2,"name":"B","score":9}])";
    s.server.GetGlobalTable(table);
    EXPECT_EQ("Ok 1A5 2B9", Told());
    for (const auto& [answer, as] : {std::pair("[]", "Ok"), {"{}", "Error"}, {"oh", "Error"}}) {
        s.answer = answer;
        s.server.GetGlobalTable(table);
        EXPECT_EQ(as, Told()) << answer;
    }
    const app::UserData user{7, "p"};
    s.answer = R"({"position":12,"score":40})";
    s.server.GetMyTournamentPlace(3, user, place);
    EXPECT_EQ("raft/tournament/position?player=7&tournament=3", s.Asked());
    EXPECT_EQ("Ok 12 40", Told());

    // A table waits for its tournament.
    s.answer = "[]";
    const ITopTableIO::Done done{&s.game, [&](app::TopTableIOResult code) { told += "started " + Name(code) + ", "; }};
    const ITopTableIO::Table never{&s.game, [&](auto&, app::TopTableIOResult) { told += "replaced"; }};
    for (const auto& [status, as] : {std::pair(200, "started Ok, Ok"), {500, "Errorstarted Error, "}}) {
        s.status = status;
        s.server.StartTournament(5, 24, user, done);
        s.server.GetTournamentTable(5, never);
        s.server.GetTournamentTable(5, table);
        s.game.Frames(3);
        EXPECT_EQ(as, Told());
    }
    s.status = 200;
    s.server.GetTournamentTable(5, table);
    EXPECT_EQ("Ok", Told()) << "a failed start holds up nobody";
}

TEST(Server, FillsATableWithInventedPlayers) {
    Play game({.Scene = "Kit"});
    NicknamesData names;
    ASSERT_TRUE(game.GetWorld().Get<Resources>().ReadRecord("tables/Nicknames", names));
    ASSERT_EQ(150u, names.List.size());
    Random random(3);
    Nicknames nicknames(names, random);
    std::set<std::string> given;
    for (int i = 0; i < 150; ++i) given.insert(nicknames.Get());
    EXPECT_EQ(150u, given.size());
    nicknames.Get();

    Leaderboard board(nicknames, game.Get<framework::IDataService>(), random);
    board.Load(10, 1000);
    const int top = board.Entries().front().Score;
    for (int i = 0; i < 10; ++i) {
        EXPECT_EQ(846 - top * 846 / 30000 + i, board.Entries()[i].Position);
        EXPECT_GE(board.Entries()[i].Score, 714);
        EXPECT_LT(board.Entries()[i].Score, 1400);
    }
    EXPECT_EQ(10, game.Get<framework::IDataService>().GetInt("Entries", 0));
    board.Load(3, 0);
    EXPECT_LT(board.Entries().front().Score, 100);
}
