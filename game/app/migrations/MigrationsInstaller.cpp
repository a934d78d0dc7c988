#include "engine/scene/Installer.h"

namespace app {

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
struct IUpdateChanger;

// What mends older saves, in the order in which it must.
class MigrationsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<ApplyUpdateChanges>();
        Bind<UpdateChange022>().As<IUpdateChanger>();
        Bind<UpdateChange023>().As<IUpdateChanger>();
        Bind<UpdateChange026>().As<IUpdateChanger>();
        Bind<UpdateChange027>().As<IUpdateChanger>();
        Bind<UpdateChange028>().As<IUpdateChanger>();
        Bind<UpdateChange029>().As<IUpdateChanger>();
        Bind<UpdateChange030>().As<IUpdateChanger>();
        Bind<UpdateChange030_2>().As<IUpdateChanger>();
        Bind<UpdateChange030_3>().As<IUpdateChanger>();
        Bind<UpdateChange032>().As<IUpdateChanger>();
        Bind<UpdateChanger032_1_1>().As<IUpdateChanger>();
        Bind<UpdateChanger032_1_2>().As<IUpdateChanger>();
        Bind<UpdateChanger032_2>().As<IUpdateChanger>();
        Bind<UpdateChanger032_3>().As<IUpdateChanger>();
        Bind<UpdateChanger032_4>().As<IUpdateChanger>();
        Bind<UpdateChanger032_5>().As<IUpdateChanger>();
        Bind<UpdateChanger033_1>().As<IUpdateChanger>();
        Bind<UpdateChanger033_2>().As<IUpdateChanger>();
        Bind<UpdateChanger033_5>().As<IUpdateChanger>();
        Bind<UpdateChanger033_6>().As<IUpdateChanger>();
        Bind<UpdateChanger033_7>().As<IUpdateChanger>();
        Bind<UpdateChanger033_8>().As<IUpdateChanger>();
        Bind<UpdateChanger034>();
        Bind<UpdateChanger034_3>();
        Bind<UpdateChanger035>();
        Bind<UpdateChanger035_2>();
        Bind<UpdateChanger033_Helper>();
        Bind<UpdateChanger033_Helper2>();
    }
};

}  // namespace app

INSTALLER(app::MigrationsInstaller)
