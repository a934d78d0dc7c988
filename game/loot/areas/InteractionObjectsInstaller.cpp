/*
 * Registers the signals, the table, the managers and the windows of object interactions with the
 * container, under the installer name "Game".
 */
#include "game/loot/areas/InteractionSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace loot {

class InteractionManager;
class InteractionObjectsModel;
class InteractionWithItemsManager;
class NoHaveItemManager;
class NoHaveItemView;
class SomebodyGiveYouItemManager;
class UIInteractionWithItem;
class UIUnknownContainer;
class UnknownContainerManager;

class InteractionObjectsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<InteractionSignal, InteractionEnable>();
        Bind<InteractionObjectsModel>();
        // Made at the start rather than on demand, since it has to be listening when the first
        // objects report their birth.
        Bind<InteractionManager>().AtStart();
        BindWindow<UIUnknownContainer>("ItemTrade");
        Bind<SomebodyGiveYouItemManager>();
        Bind<UnknownContainerManager>();
        BindWindow<UIInteractionWithItem>("NpcBackpack");
        Bind<InteractionWithItemsManager>();
        BindWindow<NoHaveItemView>("NoHaveItem");
        Bind<NoHaveItemManager>();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::InteractionObjectsInstaller)
