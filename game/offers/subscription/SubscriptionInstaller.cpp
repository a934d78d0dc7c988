#include "engine/scene/Installer.h"

namespace offers {

class SubscriptionState;

class SubscriptionInstaller final : public engine::Installer {  // of the program: the gunfight asks, too
public:
    void InstallBindings() override { Bind<SubscriptionState>(); }
};

}  // namespace offers

INSTALLER(offers::SubscriptionInstaller)
