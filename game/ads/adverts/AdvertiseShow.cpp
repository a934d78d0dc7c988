#include "game/ads/adverts/AdvertiseShow.h"

#include "engine/container/Service.h"
#include "engine/device/Adverts.h"
#include "engine/device/Reachability.h"

namespace ads {

AdvertiseShow::AdvertiseShow(engine::Adverts& adverts, engine::Reachability& reachability)
    : _adverts(adverts), _reachability(reachability) {
    auto on = [this](const engine::Signal<engine::AdvertKind>& event, auto call) {
        event.Listen(this, [this, call](engine::AdvertKind kind) {
            if (_isAsked && kind == engine::AdvertKind::Rewarded) call();
        });
    };
    on(_adverts.Ready, [this] { ShowReadyVideo(); });
    on(_adverts.Unavailable, [this] {
        if (!IsAdvertiseShowNow) Answer(Result::NoAdvertise);
    });
    on(_adverts.Failed, [this] { Answer(Result::Fail); });
    on(_adverts.Rewarded, [this] { _isRewarded = true; });
    on(_adverts.Closed, [this] { Answer(_isRewarded ? Result::Success : Result::Close); });
    _adverts.Load(engine::AdvertKind::Rewarded);
}

AdvertiseShow::~AdvertiseShow() {
    if (_isAsked) IsAdvertiseShowNow = false;
}

bool AdvertiseShow::IsVideoReady() const { return _adverts.IsReady(engine::AdvertKind::Rewarded); }
bool AdvertiseShow::NoInternet() const { return !_reachability.Reachable(); }

void AdvertiseShow::ShowVideo(const std::string& /*place*/, engine::Callback<Result> onComplete,
                              const std::string& /*data*/) {
    if (NoInternet()) return onComplete(Result::NoInternet);
    const bool isShowing = IsAdvertiseShowNow;
    const auto earlier = std::exchange(_onComplete, std::move(onComplete));
    if (std::exchange(_isAsked, true)) earlier(Result::Close);
    if (isShowing) return;  // what is on the screen counts for the newer one
    if (IsVideoReady())
        ShowReadyVideo();
    else
        _adverts.Load(engine::AdvertKind::Rewarded);
}

void AdvertiseShow::ShowReadyVideo() {
    if (IsAdvertiseShowNow) return;
    IsAdvertiseShowNow = true;
    _isRewarded = false;
    _adverts.Show(engine::AdvertKind::Rewarded);
}

void AdvertiseShow::Answer(Result result) {
    IsAdvertiseShowNow = _isAsked = false;
    _adverts.Load(engine::AdvertKind::Rewarded);
    std::exchange(_onComplete, {})(result);
}

}  // namespace ads

STAND_IN(ads::AdvertiseShow)
