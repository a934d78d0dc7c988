#include "engine/scene/Installer.h"

namespace assembly {

class ApplyUpdateChanges;
class UpdateChange022;
class UpdateChange023;
class UpdateChange026;
class UpdateChange027;
class UpdateChange028;
class UpdateChange029;
class UpdateChange030;
class UpdateChange030_2;
class UpdateChange030_3;
class UpdateChange031;
class UpdateChange031_1;
class UpdateChange032;
class UpdateChanger032_1_1;
class UpdateChanger032_1_2;
class UpdateChanger032_2;
class UpdateChanger032_3;
class UpdateChanger032_4;
class UpdateChanger032_5;
class UpdateChanger033_1;
class UpdateChanger033_2;
class UpdateChanger033_5;
class UpdateChanger033_6;
class UpdateChanger033_7;
class UpdateChanger033_8;
class UpdateChanger033_Helper;
class UpdateChanger033_Helper2;
class UpdateChanger034;
class UpdateChanger034_3;
class UpdateChanger035;
class UpdateChanger035_2;

// What mends older saves. The order decides: of the changers that fit, a scene runs the last (UpdateChoice.h). So a new
// one goes to the end, and into both scenes: else "Map" begins an update that "Game" ends by another's rules. The few
// that stand in one scene alone are covered by later ones, and some lean on services that the other scene lacks.
class ChangersInstaller : public engine::Installer {
protected:
    enum class In { Map, Game };

    void BindChangers(In scene) {
        const bool map = scene == In::Map, game = scene == In::Game;
        Bind<UpdateChange022>();
        if (game) Bind<UpdateChange023>();
        Bind<UpdateChange026>();
        Bind<UpdateChange027>();
        Bind<UpdateChange028>();
        Bind<UpdateChange029>();
        Bind<UpdateChange030>();
        Bind<UpdateChange030_2>();
        Bind<UpdateChange030_3>();
        if (map) Bind<UpdateChange031>();
        if (map) Bind<UpdateChange031_1>();
        Bind<UpdateChange032>();
        Bind<UpdateChanger032_1_1>();
        Bind<UpdateChanger032_1_2>();
        Bind<UpdateChanger032_2>();
        Bind<UpdateChanger032_3>();
        if (game) Bind<UpdateChanger032_4>();
        Bind<UpdateChanger032_5>();
        Bind<UpdateChanger033_1>();
        Bind<UpdateChanger033_2>();
        if (game) Bind<UpdateChanger033_5>();
        if (game) Bind<UpdateChanger033_6>();
        if (game) Bind<UpdateChanger033_7>();
        Bind<UpdateChanger033_8>();
        Bind<UpdateChanger034>();
        Bind<UpdateChanger034_3>();
        Bind<UpdateChanger035>();
        Bind<UpdateChanger035_2>();
        Bind<UpdateChanger033_Helper>();
        Bind<UpdateChanger033_Helper2>();
    }
};

class MapMigrationsInstaller final : public ChangersInstaller {
public:
    void InstallBindings() override { BindChangers(In::Map); }
};

class MigrationsInstaller final : public ChangersInstaller {
public:
    void InstallBindings() override {
        Bind<ApplyUpdateChanges>();
        BindChangers(In::Game);
    }
};

}  // namespace assembly

INSTALLER_OF("Map", assembly::MapMigrationsInstaller)
INSTALLER(assembly::MigrationsInstaller)
