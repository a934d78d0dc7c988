#include "game/app/startup/ApplicationProxy.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/input/Keys.h"
#include "game/ads/adverts/AdvertiseShow.h"

namespace app {

void ApplicationProxy::Initialize() {
    _disposable += _app.Paused.Skip(1).Listen(this, &ApplicationProxy::Fold);  // the first only tells that it runs
    _disposable += _app.Focused.Listen(this, [this](bool focused) { Fold(!focused); });
}
void ApplicationProxy::Fold(bool folded) {
    if (!ads::AdvertiseShow::IsAdvertiseShowNow) _isAppFoldWithoutAd = folded;
}
void ApplicationProxy::Tick() {
    if (_backKey.Held()) _onSystemBack.Fire();
}

}  // namespace app

SERVICE(app::ApplicationProxy)
