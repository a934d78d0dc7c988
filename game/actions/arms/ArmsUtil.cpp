#include "game/actions/arms/ArmsUtil.h"

#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/arms/IToolAnimator.h"

namespace actions {

void ArmsUtil::UseIdol(ArmsDrawer& armsDrawer, const std::string& uid, int /*ghosts*/, engine::Callback<> onOpen) {
    armsDrawer.Disable();
    armsDrawer.Draw(uid, {&armsDrawer, [&armsDrawer, onOpen](int pose) {
                              if (pose != static_cast<int>(TypeTools::Idol)) return;
                              armsDrawer.UseCurrent({&armsDrawer, &ArmsDrawer::Disable});
                              if (IToolAnimator* idol = armsDrawer.TryGetToolAnimator())
                                  idol->Animate(onOpen);
                              else
                                  onOpen();
                          }});
}

void ArmsUtil::UseRecallHook(ArmsDrawer& armsDrawer, bool enoughStamina, engine::Callback<> onComplete) {
    armsDrawer.Use("ZarrowHook", std::move(onComplete));
    if (!enoughStamina) return;
    if (IToolAnimator* hook = armsDrawer.TryGetToolAnimator()) hook->Animate({});
}

}  // namespace actions
