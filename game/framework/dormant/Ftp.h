#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class Web;
}

namespace framework {

// Files on a server of the developers. They go over TLS or not at all, and no log tells the password.
class Ftp {
public:
    struct Login {
        std::string Server, User, Password;
    };
    Ftp(engine::Web& web, Login login) : _web(web), _login(std::move(login)) {}
    void Upload(const std::string& path, std::string text, engine::Callback<bool /*done*/> answered) const;
    void Download(const std::string& path, engine::Callback<const std::string&> answered) const;  // empty: it failed

private:
    engine::Web& _web;
    Login _login;
};

}  // namespace framework
