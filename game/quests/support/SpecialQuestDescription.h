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

// A page that tells what he still lacks for a quest, and offers videos for it. It waits for a calm moment, and stays
// away if he has it all by then, or has begun something else.
class SpecialQuestDescription final : public engine::Implements<> {
public:
    SpecialQuestDescription(items::Items& table, items::PlayerBackpacksManager& things, ui::WindowsController& windows,
                            ui::WindowsOpenSequencer& sequencer)
        : _table(table), _things(things), _windows(windows), _sequencer(sequencer) {}
    void Show(const items::Recipe& recipe);
    void Show(const std::string& icon, std::vector<items::ItemForAdd> items);

private:
    void Open(const std::string& icon, std::vector<items::ItemForAdd> items);
    items::Items& _table;
    items::PlayerBackpacksManager& _things;
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
};

}  // namespace quests
