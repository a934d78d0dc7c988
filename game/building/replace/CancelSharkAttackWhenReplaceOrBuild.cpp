/*
 * Fires replace::Reset when a shark attack begins and lets its end pass. The listener holds that
 * signal by reference, so the signal has to outlive the subscription.
 */
#include "engine/container/Service.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/creatures/sharks/SharkAttacked.h"

namespace building {

// Nobody builds while the raft is attacked.
class CancelSharkAttackWhenReplaceOrBuild final : public engine::Implements<> {
public:
    CancelSharkAttackWhenReplaceOrBuild(ui::SharkAttacked& sharkAttacked, replace::Reset& reset) {
        sharkAttacked.Listen(this, [&reset](bool begins) {
            if (begins) reset.Fire();
        });
    }
};

}  // namespace building

SERVICE(building::CancelSharkAttackWhenReplaceOrBuild)
