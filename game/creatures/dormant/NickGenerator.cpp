#include "game/creatures/dormant/NickGenerator.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Resources.h"

#include <sstream>

namespace creatures {

void NickGenerator::Initialize() {
    const auto text = _resources.Read("Enemy/nick.txt");
    if (!text) return;
    std::istringstream lines(*text);
    _nicks.clear();
    for (std::string line; std::getline(lines, line);) {
        if (line.ends_with('\r')) line.pop_back();
        _nicks.push_back(std::move(line));
    }
}
std::string NickGenerator::GetRandomName() {
    if (_nicks.empty()) Initialize();
    return _nicks.empty() ? "Player" : _random.Pick(_nicks);
}

class NickInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<NickGenerator>().AtStart(); }
};

}  // namespace creatures

SERVICE(creatures::NickGenerator)
INSTALLER_OF("Game", creatures::NickInstaller)
