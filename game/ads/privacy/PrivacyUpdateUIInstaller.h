#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace ads {

class PrivacyUpdateUIInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    FIELDS_AFTER(ui::SimpleBaseMonoInstaller, _privacyWindowPrefab)
    void InstallBindings() override;

private:
    std::string _privacyWindowPrefab = "PrivacyUpdateWindow";
};

}  // namespace ads
