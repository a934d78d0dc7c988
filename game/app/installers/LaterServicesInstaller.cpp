#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace npc {
class NpcSpawnSystem;
}
namespace offers {
class OnBoardingSubscriptionChainService;
class TimeOfferSet;
class TimeOfferStates;
}  // namespace offers
namespace quests {
class CheckAndAddFreeResources;
class QuestActorSystem;
class QuestTrackManager;
}  // namespace quests
namespace shop {
class RubricsState;
}  // namespace shop

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<npc::NpcSpawnSystem>();
    Bind<offers::OnBoardingSubscriptionChainService>();
    Bind<offers::TimeOfferSet>();
    Bind<offers::TimeOfferStates>();
    Bind<quests::CheckAndAddFreeResources>();
    Bind<quests::QuestActorSystem>();
    Bind<quests::QuestTrackManager>();
    Bind<shop::RubricsState>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
