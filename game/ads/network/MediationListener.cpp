#include "game/ads/network/MediationListener.h"

#include "engine/container/Service.h"

namespace ads {

template <class Call>
void MediationListener::On(const engine::Signal<int>& event, Call call) {
    event.Listen(this, [this, call](int showing) {
        for (Kind& each : _kinds)
            if (each.Showing == showing) return call(each);
    });
}

MediationListener::MediationListener(engine::Adverts& adverts) {
    auto tell = [this](AdState state) {
        return [this, state](engine::AdvertKind kind) { _kinds[static_cast<int>(kind)].Hears.OnState(state); };
    };
    adverts.Ready.Listen(this, tell(AdState::Ready));
    adverts.Unavailable.Listen(this, tell(AdState::NotReady));
    On(adverts.Opened, [](Kind& kind) { kind.Hears.OnProgress(); });
    On(adverts.Rewarded, [](Kind& kind) {
        kind.IsRewarded = true;
        kind.Hears.OnProgress();
    });
    On(adverts.Failed, [](Kind& kind) { kind.Hears.OnResult(Result::Fail); });
    On(adverts.Closed, [this](Kind& kind) {  // a full-screen one earns nothing, so seeing it is enough
        const bool isSeen = kind.IsRewarded || &kind == &_kinds[static_cast<int>(engine::AdvertKind::FullScreen)];
        kind.Hears.OnResult(isSeen ? Result::Success : Result::Close);
    });
}

void MediationListener::Expect(engine::AdvertKind kind, int showing) {
    Kind& expected = _kinds[static_cast<int>(kind)];
    expected.Showing = showing;
    expected.IsRewarded = false;
}

}  // namespace ads

SERVICE(ads::MediationListener)
