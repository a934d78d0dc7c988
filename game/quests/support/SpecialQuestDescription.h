#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"

namespace items {
class Items;
class PlayerBackpacksManager;
struct Recipe;
}  // namespace items
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace quests {

// A page that tells what he still lacks for a quest, and offers videos for it. In sequence it waits for its turn. False:
// he has it all, and there is no page.
class SpecialQuestDescription final : public engine::Implements<> {
public:
    SpecialQuestDescription(items::Items& table, items::PlayerBackpacksManager& things, ui::WindowsController& windows,
                            ui::WindowsOpenSequencer& sequencer)
        : _table(table), _things(things), _windows(windows), _sequencer(sequencer) {}
    bool ShowNow(const items::Recipe& recipe, bool stayWindowInSequence);
    bool ShowNow(const std::string& icon, std::vector<items::ItemForAdd> items, bool stayWindowInSequence);

private:
    items::Items& _table;
    items::PlayerBackpacksManager& _things;
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
};

}  // namespace quests
