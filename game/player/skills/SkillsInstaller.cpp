#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace player {

class SkillEffectsHelper;
class SkillEffectsManager;
class SkillsData;
class SkillAnimationWindowManager;
class SkillAnimationWindowView;
class SkillBuyWindowManager;
class SkillBuyWindowView;
class SkillsManager;
class SkillsPanelManager;
class SkillsPanelView;
class SkillsSourceForRedMark;
class SkillsUpSaver;
class SkillsValueManager;
class SkillsWindowManager;
class SkillsWindowView;

class SkillsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<SkillEffectChange, SkillCellClick, SkillCellSelected>();
        Bind<SkillsData>();
        Bind<SkillsUpSaver>().Order(-10);
        Bind<SkillsManager>().AtStart();
        Bind<SkillsValueManager>();
        Bind<SkillEffectsManager>().AtStart();
        Bind<SkillEffectsHelper>();
        Bind<SkillsSourceForRedMark>().AtStart();

        Bind<SkillsPanelManager>();
        BindWindow<SkillsPanelView>("SkillsPanel");
        Bind<SkillsWindowManager>();
        BindWindow<SkillsWindowView>("SkillsWindow");
        Bind<SkillBuyWindowManager>();
        BindWindow<SkillBuyWindowView>("SkillBuyPopup");
        Bind<SkillAnimationWindowManager>();
        BindWindow<SkillAnimationWindowView>("SkillAnimation");
    }
};

}  // namespace player

INSTALLER_OF("Game", player::SkillsInstaller)
