#include "game/app/dormant/ServerCommandPath.h"

namespace app {

ServerCommandPath& ServerCommandPath::AddCommand(const std::string& command, const std::string& parameter) {
    _path += (_form.empty() ? "" : "&") + command + "=" + engine::Web::Escape(parameter);
    _form.emplace_back(command, parameter);
    return *this;
}

}  // namespace app
