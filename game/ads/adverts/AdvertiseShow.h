#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/ads/adverts/Result.h"

#include <string>

namespace engine {
class Adverts;
class Reachability;
enum class AdvertKind;
}  // namespace engine

namespace ads {

// Shows adverts for a reward.
class AdvertiseShow final : public engine::Implements<> {
public:
    AdvertiseShow(engine::Adverts& adverts, engine::Reachability& reachability);
    ~AdvertiseShow();

    // Answers once. A newer request closes one that still waits. `place` and `data` tell who asked.
    void ShowVideo(const std::string& place, engine::Callback<Result> onComplete, const std::string& data = "");
    bool IsVideoReady() const;
    bool NoInternet() const;

    static inline engine::Global<bool> IsAdvertiseShowNow{false};  // then a fold is the advert's, not the player's

private:
    void ShowReadyVideo();
    void Answer(Result result);
    engine::Adverts& _adverts;
    engine::Reachability& _reachability;
    engine::Callback<Result> _onComplete;
    bool _isAsked = false, _isRewarded = false;
};

}  // namespace ads
