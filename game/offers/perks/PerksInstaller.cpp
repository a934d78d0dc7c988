/*
 * Registers the signals, table, save, managers and windows of the perks with the "Game" container.
 */
#include "game/offers/perks/PerkCardComponent.h"
#include "game/offers/perks/PerksManager.h"
#include "game/ui/windows/ViewInstallers.h"

namespace offers {

// Bind below is content with a declared name; the two perk headers are included for the signals
// they define.
class PerkCardsFabric;
class PerkCardsGenManager;
class PerksData;
class PerksIncrementerSequenceToPrize;
class PerksPanelManager;
class PerksPanelView;
class PerksSaver;
class PerksSequenceToPrizeFromExtraSettings;
class TopAddWindowManager;
class TopAddWindowView;

class PerksInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<PerkAddSignal, PerkResHit>();
        Bind<PerksData>();
        Bind<PerksManager>();
        Bind<PerksSaver>();
        Bind<PerkCardsFabric>();
        // Works through the signals its constructor listens to, and no class here asks for it, so
        // it has to be started by itself.
        Bind<PerkCardsGenManager>().AtStart();
        Bind<PerksPanelManager>();
        BindWindow<PerksPanelView>("PerksPanel");
        Bind<TopAddWindowManager>().AtStart();
        BindInterfaceWindow<TopAddWindowView>("TopAddWindow");
        Bind<PerksSequenceToPrizeFromExtraSettings>();
        Bind<PerksIncrementerSequenceToPrize>();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::PerksInstaller)
