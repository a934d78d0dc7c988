#include "game/ads/privacy/PrivacyUpdateUIInstaller.h"

namespace ads {

class PrivacyUpdateWindow;
class PrivacyUpdateWindowManager;

void PrivacyUpdateUIInstaller::InstallBindings() {
    Bind<PrivacyUpdateWindowManager>();
    BindWindow<PrivacyUpdateWindow>(_privacyWindowPrefab);
}

}  // namespace ads

INSTALLER(ads::PrivacyUpdateUIInstaller)
