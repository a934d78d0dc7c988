#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"

namespace items {
class PlayerBackpacksManager;
}

namespace actions {

// The second button: what lies in the quick slot comes into his hand, and what he held goes there.
class QuickSwap final : public engine::Extends<AActivity> {
public:
    explicit QuickSwap(items::PlayerBackpacksManager& backpacks) : _backpacks(backpacks) {}
    items::ThingUse Type() const override;
    bool Act(items::Cell* cell) override;
    const engine::Stream<>& OnUse() const { return _onUse; }

private:
    items::PlayerBackpacksManager& _backpacks;
    engine::Stream<> _onUse;
};

}  // namespace actions
