#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"

#include <utility>
#include <vector>

namespace framework {
class LocalizationManager;
}
namespace ui {
struct AlertsShow;
struct AlertsWithOwnDataShow;
class WindowsOpenSequencer;
}  // namespace ui

namespace items {

class Items;
class PlayerBackpacksManager;

struct MakingRoomNeeds {
    using FromContainer = void;
    const Items& _items;
    PlayerBackpacksManager& _backpacks;
    CellsToMail _mail;
    ui::WindowsOpenSequencer& _sequencer;
    ui::AlertsShow& _alertsShow;
    ui::AlertsWithOwnDataShow& _alertsWithOwnDataShow;
    framework::LocalizationManager& _localization;
};

// With a full backpack he takes all the same what the story can't go on without: the last stones or the like make room for
// it, and wait in his mail.
class MakingRoom final : public engine::Implements<>, MakingRoomNeeds {
public:
    explicit MakingRoom(MakingRoomNeeds needs) : MakingRoomNeeds(std::move(needs)) {}
    void For(const ItemForAdd& thing, const std::vector<ItemForAdd>& needed = {});  // none of these goes
    void TellOfMail();  // by a line in a quiet moment: no window opens over what he is about

private:
    bool _isUntold = false;
};

}  // namespace items
