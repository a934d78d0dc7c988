#pragma once
#include "game/actions/activities/AActivity.h"

namespace items {
class Consumator;
class PlayerBackpacksManager;
}  // namespace items

namespace actions {

// Eats, drinks or heals with what lies in the cell.
class ConsumeActivity final : public engine::Extends<AActivity> {
public:
    ConsumeActivity(items::Consumator& consumator, items::PlayerBackpacksManager& backpacks)
        : _consumator(consumator), _backpacks(backpacks) {}
    items::ThingUse Type() const override;
    bool Act(items::Cell* cell) override;

private:
    items::Consumator& _consumator;
    items::PlayerBackpacksManager& _backpacks;
};

}  // namespace actions
