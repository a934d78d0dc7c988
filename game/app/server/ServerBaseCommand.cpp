#include "game/app/server/ServerBaseCommand.h"

#include "engine/device/Reachability.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/utilities/D.h"

namespace app {

void ServerBaseCommand::Send(engine::WebRequest request,
                             engine::Callback<const engine::WebAnswer&, TopTableIOResult> result) {
    if (_isRequest) return;
    if (!_reachability.Reachable()) return result({}, TopTableIOResult::NoInet);
    _isRequest = true;
    request.Url = _extraSettings.ServerName() + request.Url;
    const bool isForm = request.Kind == engine::WebRequest::Method::Post;
    _web.Send(request, {this, [this, url = request.Url, isForm, result](const engine::WebAnswer& answer) {
                            _isRequest = false;
                            const bool isGood = answer.Ok() && (!isForm || answer.Status == 200);
                            if (!isGood)
                                framework::D::ErrorFormat("[Zude] Error request [{0}, {1}]", url, answer.Error);
                            else if (isForm)
                                framework::D::Log("sent ok");
                            result(answer, isGood ? TopTableIOResult::Ok : TopTableIOResult::Error);
                        }});
}

void ServerBaseCommand::Get(const std::string& path, engine::Callback<const std::string&, TopTableIOResult> result) {
    Send({.Url = path}, {this, [result](const engine::WebAnswer& answer, TopTableIOResult code) {
                             result(code == TopTableIOResult::Ok ? answer.Body : std::string(), code);
                         }});
}

void ServerBaseCommand::Post(const std::string& path, engine::WebFields form,
                             engine::Callback<TopTableIOResult> result) {
    Send({.Url = path, .Kind = engine::WebRequest::Method::Post, .Form = std::move(form)},
         {this, [result](const engine::WebAnswer&, TopTableIOResult code) { result(code); }});
}

}  // namespace app
