#include "game/assembly/installers/RazivevaRedavarir.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/assets/ResourceManager.h"
#include "game/world/places/EmptyLand.h"

namespace chains {
class RedMarkManager;
}
namespace gunfight {
class GunFightPrizesGiver;
}
namespace money {
class CoinsInitializer;
class DublonCounterManager;
class FerriteCounterManager;
class PlayersAsBuyers;
class SoftCoinsCounterManager;
}  // namespace money
namespace offers {
class EnergyOfferManager;
class HelperForAbTestStarterPack;
class ThingsInDublons;
class TimeOfferHelper;
}  // namespace offers

namespace assembly {

void RazivevaRedavarir::InstallBindings() {
    BindWindowStack();
    Bind<gunfight::GunFightPrizesGiver>().AtStart();
    Bind<money::PlayersAsBuyers>().AtStart();
    Bind<offers::HelperForAbTestStarterPack>().AtStart();
    Bind<offers::ThingsInDublons>();
    Bind<offers::TimeOfferHelper>();
    Bind<offers::EnergyOfferManager>();
    Bind<money::CoinsInitializer>();
    Bind<money::DublonCounterManager>().AtStart();
    Bind<money::SoftCoinsCounterManager>().AtStart();
    Bind<money::FerriteCounterManager>().AtStart();
    Bind<chains::RedMarkManager>();
}

void RazivevaRedavarir::Awake() {
    if (const auto land =
            GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Environment, "GameSceneLocation")) {
        engine::SceneObject& below = engine::Instantiate(GetContainer(), land->Object());
        below.Add<world::EmptyLand>();
        engine::Inject(GetContainer(), below);
    }
}

}  // namespace assembly

INSTALLER(assembly::RazivevaRedavarir)
