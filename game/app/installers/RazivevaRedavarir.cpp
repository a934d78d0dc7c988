#include "game/app/installers/RazivevaRedavarir.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/assets/ResourceManager.h"
#include "game/world/places/EmptyLand.h"

namespace chains {
class RedMarkManager;
}  // namespace chains
namespace gunfight {
class GunFightPrizesGiver;
}  // namespace gunfight
namespace offers {
class CoinsInitializer;
class DublonCounterManager;
class EnergyOfferManager;
class FerriteCounterManager;
class HelperForAbTestStarterPack;
class PlayersAsBuyers;
class SoftCoinsCounterManager;
class ThingsInDublons;
class TimeOfferHelper;
}  // namespace offers

namespace app {

void RazivevaRedavarir::InstallBindings() {
    BindWindowStack();
    Bind<gunfight::GunFightPrizesGiver>().AtStart();
    Bind<offers::PlayersAsBuyers>().AtStart();
    Bind<offers::HelperForAbTestStarterPack>().AtStart();
    Bind<offers::ThingsInDublons>();
    Bind<offers::TimeOfferHelper>();
    Bind<offers::EnergyOfferManager>();
    Bind<offers::CoinsInitializer>();
    Bind<offers::DublonCounterManager>().AtStart();
    Bind<offers::SoftCoinsCounterManager>().AtStart();
    Bind<offers::FerriteCounterManager>().AtStart();
    Bind<chains::RedMarkManager>();
}

void RazivevaRedavarir::Awake() {
    if (const auto land =
            GetWorld().Get<ResourceManager>().GetPrefab(ResourceFolders::Environment, "GameSceneLocation")) {
        engine::SceneObject& below = engine::Instantiate(GetContainer(), land->Object());
        below.Add<world::EmptyLand>();
        engine::Inject(GetContainer(), below);
    }
}

}  // namespace app

INSTALLER(app::RazivevaRedavarir)
