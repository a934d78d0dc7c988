#pragma once
#include "engine/container/Container.h"
#include "engine/device/Adverts.h"
#include "game/ads/network/IAdvertiseProvider.h"

#include <array>

namespace ads {

// Hears the network, and tells each provider what concerns its own kind of advert: what is loaded, and how the showing
// that it waits for goes. Of any other showing nothing counts any more.
class MediationListener final : public engine::Implements<> {
public:
    struct Ears {
        engine::Callback<AdState> OnState;
        engine::Callback<> OnProgress;  // it has opened, or earned its reward
        engine::Callback<Result> OnResult;
    };
    explicit MediationListener(engine::Adverts& adverts);
    void Listen(engine::AdvertKind kind, Ears ears) { _kinds[static_cast<int>(kind)].Hears = std::move(ears); }
    void Expect(engine::AdvertKind kind, int showing);  // 0: none any more
    bool IsRewarded(engine::AdvertKind kind) const { return _kinds[static_cast<int>(kind)].IsRewarded; }

private:
    struct Kind {
        Ears Hears;
        int Showing = 0;
        bool IsRewarded = false;
    };
    template <class Call>
    void On(const engine::Signal<int>& event, Call call);
    std::array<Kind, 2> _kinds;
};

}  // namespace ads
