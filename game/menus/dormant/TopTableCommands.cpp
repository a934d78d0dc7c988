#include "game/menus/dormant/TopTableCommands.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/dormant/ServerCommandPath.h"
#include "game/framework/utilities/D.h"

#include <utility>

namespace menus {
namespace {

using engine::ToText, framework::D;

constexpr const char* SaveUrl = "raft/player/save";

struct TopRow {
    std::int64_t id = 0;
    std::string name;
    int score = 0;
    FIELDS(id, name, score)
};
struct PlaceAnswer {
    std::optional<int> position;
    int score = 0;
    FIELDS(position, score)
};

void Unreadable(const std::string& text) { D::ErrorFormat("[Zude] Ошибка! Неправильный json {0}", text); }

}  // namespace

void ServerSendName::Run(const app::UserData& user, const std::string& name, ITopTableIO::Done result) {
    Post(SaveUrl, {{"id", ToText(user.Id)}, {"password", user.Password}, {"name", name}}, std::move(result));
}
void ServerSendScore::Run(const app::UserData& user, int score, ITopTableIO::Done result) {
    Post(SaveUrl, {{"id", ToText(user.Id)}, {"password", user.Password}, {"score", ToText(score)}}, std::move(result));
}
void ServerStartTournament::Run(int tournament, int hours, const app::UserData& user, ITopTableIO::Done result) {
    Post("raft/tournament/start",
         {{"player", ToText(user.Id)},
          {"password", user.Password},
          {"tournament", ToText(tournament)},
          {"hours", ToText(hours)}},
         std::move(result));
}

void ServerGetTop::RunGlobal(ITopTableIO::Table result) { Ask("raft/player/top", std::move(result)); }
void ServerGetTop::RunTournament(int tournament, ITopTableIO::Table result) {
    Ask(app::ServerCommandPath("raft/tournament/top").AddCommand("tournament", ToText(tournament)).ToString(),
        std::move(result));
}
void ServerGetTop::Ask(const std::string& path, ITopTableIO::Table result) {
    _onGetTable = std::move(result);
    Get(path, {this, &ServerGetTop::OnAnswer});
}
void ServerGetTop::OnAnswer(const std::string& text, app::TopTableIOResult code) {
    D::LogFormat("result = {0}", text);
    std::vector<TopRow> rows;
    if (code == app::TopTableIOResult::Ok && !engine::FromJson(text, rows)) {
        Unreadable(text);
        code = app::TopTableIOResult::Error;
    }
    std::vector<TopTableValue> table;
    if (code == app::TopTableIOResult::Ok)
        for (const TopRow& row : rows)
            table.push_back({row.id, static_cast<int>(table.size()) + 1, row.name, row.score});
    std::exchange(_onGetTable, {})(table, code);
}

void ServerGetMyPlace::RunGlobal(const app::UserData& user, ITopTableIO::Place result) {
    Ask(app::ServerCommandPath("raft/player/position").AddCommand("id", ToText(user.Id)).ToString(), user,
        std::move(result));
}
void ServerGetMyPlace::RunTournament(int tournament, const app::UserData& user, ITopTableIO::Place result) {
    Ask(app::ServerCommandPath("raft/tournament/position")
            .AddCommand("player", ToText(user.Id))
            .AddCommand("tournament", ToText(tournament))
            .ToString(),
        user, std::move(result));
}
void ServerGetMyPlace::Ask(const std::string& path, const app::UserData& user, ITopTableIO::Place result) {
    D::LogFormat("path = {0}", path);
    _result = std::move(result);
    _value = {.Id = user.Id};
    Get(path, {this, &ServerGetMyPlace::OnAnswer});
}
void ServerGetMyPlace::OnAnswer(const std::string& text, app::TopTableIOResult code) {
    D::LogFormat("result = {0}", text);
    PlaceAnswer answer;
    if (code == app::TopTableIOResult::Ok && (!engine::FromJson(text, answer) || !answer.position)) {
        Unreadable(text);
        code = app::TopTableIOResult::Error;
    }
    _value.Place = answer.position.value_or(0);
    _value.Score = answer.score;
    std::exchange(_result, {})(code == app::TopTableIOResult::Ok ? _value : TopTableValue(), code);
}

}  // namespace menus

SERVICE(menus::ServerSendName)
SERVICE(menus::ServerSendScore)
SERVICE(menus::ServerStartTournament)
SERVICE(menus::ServerGetTop)
SERVICE(menus::ServerGetMyPlace)
