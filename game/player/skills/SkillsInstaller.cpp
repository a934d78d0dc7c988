#include "game/app/installers/ViewInstallers.h"
#include "game/player/skills/SkillEffectType.h"

namespace player {

class SkillEffectsHelper;
class SkillEffectsManager;
class SkillsData;
class SkillsManager;
class SkillsUpSaver;
class SkillsValueManager;

class SkillsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<SkillEffectChange>();
        Bind<SkillsData>();
        Bind<SkillsUpSaver>().Order(-10);
        Bind<SkillsManager>().AtStart();
        Bind<SkillsValueManager>();
        Bind<SkillEffectsManager>().AtStart();
        Bind<SkillEffectsHelper>();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::SkillsInstaller)
