#include "game/actions/arms/ArmsUtil.h"

#include "engine/time/Clock.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/arms/IdolAnimator.h"

namespace actions {

engine::Routine ArmsUtil::UseIdol(ArmsDrawer& arms, std::string uid, int ghosts) {
    constexpr double patience = 4;  // seconds, for hands that nobody moves
    const engine::Ref<ArmsDrawer> hands = &arms;
    const engine::Clock& clock = arms.GetWorld().GetClock();
    const double end = clock.Real() + patience;
    const auto holds = [&] { return hands && hands->Running() && hands->Current() && hands->CurrentName() == uid; };
    const auto isOver = [&](bool done) { return done || clock.Real() > end; };

    co_await engine::NextFrame();  // the hand that took it is still at work
    if (!hands) co_return;
    struct Progress {
        bool IsUp = false, IsOpen = false;
    };
    const auto progress = std::make_shared<Progress>();
    hands->Disable();
    hands->Draw(uid, {&arms, [progress](int pose) { progress->IsUp |= pose == static_cast<int>(TypeTools::Idol); }});
    co_await engine::Until([&] { return isOver(progress->IsUp || !hands || hands->CurrentName() != uid); });

    if (progress->IsUp && holds()) {
        if (auto* idol = hands->Current()->GetBelow<IdolAnimator>()) {
            idol->ShowGhosts(ghosts);
            idol->Animate({&arms, [progress] { progress->IsOpen = true; }});
        }
        hands->UseCurrent({&arms, &ArmsDrawer::Disable});
        co_await engine::Until([&] { return isOver(progress->IsOpen || !holds() || !ArmsDrawer::IsAnimate); });
    }
    if (hands && !progress->IsOpen) hands->Disable();
}

void ArmsUtil::UseRecallHook(ArmsDrawer& armsDrawer, bool enoughStamina, engine::Callback<> onComplete) {
    armsDrawer.Use("ZarrowHook", std::move(onComplete));
    if (!enoughStamina) return;
    if (IToolAnimator* hook = armsDrawer.TryGetToolAnimator()) hook->Animate({});
}

}  // namespace actions
