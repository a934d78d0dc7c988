/*
 * Makes one web request per transfer, addressed by the login's server and the given path. Both
 * methods return before the transfer is over, and the outcome reaches the caller through the
 * callback.
 */
#include "game/framework/dormant/Ftp.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/web/Web.h"

namespace framework {

void Ftp::Upload(const std::string& path, std::string text, engine::Callback<bool> answered) const {
    // Holds copies of the callback, path and server, so it needs neither the arguments nor this
    // object when the answer comes.
    const auto tell = [answered, path, server = _login.Server](const engine::WebAnswer& answer) {
        if (answer.Ok())
            engine::Log(engine::Format("Upload file {0} to server {1} successful.", path, server));
        else
            engine::LogError("Error uploading file: " + answer.Error);
        answered(answer.Ok());
    };
    _web.Send({.Url = "ftp://" + _login.Server + "/" + path,
               .Kind = engine::WebRequest::Method::Put,
               .Upload = std::move(text),
               .User = _login.User,
               .Password = _login.Password},
              {&_web, tell});
}
void Ftp::Download(const std::string& path, engine::Callback<const std::string&> answered) const {
    const auto tell = [answered](const engine::WebAnswer& answer) {
        if (!answer.Ok()) engine::LogError("Error downloading file: " + answer.Error);
        // An empty file gives the same text as a failure; only the log tells them apart.
        answered(answer.Ok() ? answer.Body : "");
    };
    _web.Send({.Url = "ftp://" + _login.Server + "/" + path, .User = _login.User, .Password = _login.Password},
              {&_web, tell});
}

}  // namespace framework
