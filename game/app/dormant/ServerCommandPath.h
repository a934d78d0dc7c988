#pragma once
#include "engine/web/Web.h"

#include <string>

namespace app {

// A command to the game server with its parameters: as an address to get, or as a form to post.
class ServerCommandPath final {
public:
    explicit ServerCommandPath(const std::string& path) : _path(path + "?") {}
    ServerCommandPath& AddCommand(const std::string& command, const std::string& parameter);
    const std::string& ToString() const { return _path; }
    const engine::WebFields& Form() const { return _form; }

private:
    std::string _path;
    engine::WebFields _form;
};

}  // namespace app
