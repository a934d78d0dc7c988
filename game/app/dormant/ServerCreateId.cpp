#include "game/app/dormant/ServerCreateId.h"

#include "engine/container/Service.h"
#include "game/app/dormant/ServerCommandPath.h"
#include "game/framework/utilities/D.h"

namespace app {
namespace {

constexpr const char *URL = "raft/player/generate", *Nameless = "Player";

struct JsonAnswer {
    std::string password, name;
    std::optional<int> id;
    FIELDS(password, name, id)
};

}  // namespace

void ServerCreateId::Run(const std::string& name, Result onCreate) {
    _onCreate = std::move(onCreate);
    const std::string path = name == Nameless ? URL : ServerCommandPath(URL).AddCommand("name", name).ToString();
    if (name != Nameless) framework::D::LogFormat("path = {0}", path);
    Get(path, {this, [this](const std::string& text, TopTableIOResult) { OnAnswer(text); }});
}

void ServerCreateId::OnAnswer(const std::string& text) {
    JsonAnswer answer;
    if (!engine::FromJson(text, answer) || !answer.id) {
        framework::D::Error("[Zude] Ошибка! Неправильный json");  // there may be a password in it
        return _onCreate(nullptr, "", TopTableIOResult::Error);
    }
    const UserData user{*answer.id, answer.password};
    _onCreate(&user, answer.name, TopTableIOResult::Ok);
}

}  // namespace app

SERVICE(app::ServerCreateId)
