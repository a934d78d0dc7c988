#pragma once
#include "game/ui/windows/ViewInstallers.h"

#include <string>

namespace ui {

struct AlertsShow;

// Shows a banner for code that no container fills.
class AlertsSingleton final : public engine::Implements<> {
public:
    explicit AlertsSingleton(AlertsShow& alertsShow);
    ~AlertsSingleton();
    static AlertsSingleton* Instance();  // the scene's; none between scenes
    void ShowBrokenThingAlert(const std::string& itemUid);

private:
    AlertsShow& _alertsShow;
};

class AlertsInstaller final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace ui
