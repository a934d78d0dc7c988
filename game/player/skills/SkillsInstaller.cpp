#include "game/app/installers/ViewInstallers.h"
#include "game/player/skills/SkillEffectType.h"

namespace player {

class SkillEffectsHelper;
class SkillEffectsManager;
class SkillsManager;

class SkillsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<SkillEffectChange>();
        Bind<SkillsManager>().AtStart();
        Bind<SkillEffectsManager>().AtStart();
        Bind<SkillEffectsHelper>();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::SkillsInstaller)
