#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/web/Web.h"

#include <string>

namespace engine {
class Reachability;
}

namespace app {

struct ExtraSettings;

ENUM(TopTableIOResult, Ok, NoInet, Error)

// A question to the game server. It has one request on its way at a time; a second call meanwhile gets no answer.
class ServerBaseCommand : public engine::Implements<> {
public:
    ServerBaseCommand(engine::Web& web, engine::Reachability& reachability, ExtraSettings& extraSettings)
        : _web(web), _reachability(reachability), _extraSettings(extraSettings) {}
    virtual ~ServerBaseCommand() = default;

protected:
    void Get(const std::string& path, engine::Callback<const std::string&, TopTableIOResult> result);
    void Post(const std::string& path, engine::WebFields form, engine::Callback<TopTableIOResult> result);

private:
    void Send(engine::WebRequest request, engine::Callback<const engine::WebAnswer&, TopTableIOResult> result);
    engine::Web& _web;
    engine::Reachability& _reachability;
    ExtraSettings& _extraSettings;
    bool _isRequest = false;
};

}  // namespace app
