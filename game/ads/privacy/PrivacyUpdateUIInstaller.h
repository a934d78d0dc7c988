#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace ads {

class PrivacyUpdateUIInstaller final : public app::SimpleBaseMonoInstaller {
public:
    FIELDS_AFTER(app::SimpleBaseMonoInstaller, _privacyWindowPrefab)
    void InstallBindings() override;

private:
    std::string _privacyWindowPrefab = "PrivacyUpdateWindow";
};

}  // namespace ads
