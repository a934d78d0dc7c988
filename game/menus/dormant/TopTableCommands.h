#pragma once
// The questions behind TopTableIOServer, a command for each kind.

#include "game/menus/dormant/ITopTableIO.h"

namespace menus {

class ServerSendName final : public engine::Extends<app::ServerBaseCommand> {
public:
    using Extends::Extends;
    void Run(const app::UserData& user, const std::string& name, ITopTableIO::Done result);
};

class ServerSendScore final : public engine::Extends<app::ServerBaseCommand> {
public:
    using Extends::Extends;
    void Run(const app::UserData& user, int score, ITopTableIO::Done result);
};

class ServerStartTournament final : public engine::Extends<app::ServerBaseCommand> {
public:
    using Extends::Extends;
    void Run(int tournament, int hours, const app::UserData& user, ITopTableIO::Done result);
};

// The server's order is the ranking.
class ServerGetTop final : public engine::Extends<app::ServerBaseCommand> {
public:
    using Extends::Extends;
    void RunGlobal(ITopTableIO::Table result);
    void RunTournament(int tournament, ITopTableIO::Table result);

private:
    void Ask(const std::string& path, ITopTableIO::Table result);
    void OnAnswer(const std::string& text, app::TopTableIOResult code);
    ITopTableIO::Table _onGetTable;
};

class ServerGetMyPlace final : public engine::Extends<app::ServerBaseCommand> {
public:
    using Extends::Extends;
    void RunGlobal(const app::UserData& user, ITopTableIO::Place result);
    void RunTournament(int tournament, const app::UserData& user, ITopTableIO::Place result);

private:
    void Ask(const std::string& path, const app::UserData& user, ITopTableIO::Place result);
    void OnAnswer(const std::string& text, app::TopTableIOResult code);
    ITopTableIO::Place _result;
    TopTableValue _value;
};

}  // namespace menus
