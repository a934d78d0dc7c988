#pragma once
#include "engine/container/Container.h"

#include <string>

namespace items {
class PlayerBackpacksManager;
class SelectionManager;
}  // namespace items

namespace stations {

class BurnerManager;
class FuelSettings;

// Lays fuel from the backpack into the burner: as much as it takes, and what burns longest first. Only the last piece
// may be more than fits, and is a small one.
class BurnerFiller final : public engine::Implements<> {
public:
    BurnerFiller(BurnerManager& burner, items::PlayerBackpacksManager& backpacks, FuelSettings& settings,
                 items::SelectionManager& selection)
        : _burner(burner), _backpacks(backpacks), _settings(settings), _selection(selection) {}
    void OnFill();
    bool IsFillButtonActive() const;
    std::string GetHintForInactiveButton() const;

private:
    bool IsFull() const;
    BurnerManager& _burner;
    items::PlayerBackpacksManager& _backpacks;
    FuelSettings& _settings;
    items::SelectionManager& _selection;
};

}  // namespace stations
