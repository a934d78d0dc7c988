#include "game/ui/windows/ViewInstallers.h"

namespace offers {

class DailyRewardIconManager;
class DailyRewardIconView;
class DailyRewardSelectableCellsData;
class DailyRewardsData;
class DailyRewardsState;
class DailyRewardsUnlockSystem;
class DailyRewardsWindow;
class DailyRewardsWindowManager;

class DailyRewardsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<DailyRewardsData>();
        Bind<DailyRewardSelectableCellsData>();
        Bind<DailyRewardsState>();
        Bind<DailyRewardsUnlockSystem>().AtStart();
        Bind<DailyRewardsWindowManager>();
        BindWindow<DailyRewardsWindow>("DailyRewards");
        Bind<DailyRewardIconManager>();
        BindControllerWindow<DailyRewardIconView>("DailyRewardIconView");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::DailyRewardsInstaller)
