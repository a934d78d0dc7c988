#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/npc/trader/InventoryForTraderManager.h"

namespace loot {

// The player's artefacts as they stand beside the trader's, in a window of the backpack. Nobody binds it.
class SectionedInventory final : public engine::Implements<items::IBackpack> {
public:
    explicit SectionedInventory(npc::InventoryForTraderManager& finds) : _finds(finds) {}
    std::string Uid() const override { return "SectionedInventory"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override { _finds.Detach(); }
    void Listen() override { _finds.Listen(); }
    void Unlisten() override { _finds.Unlisten(); }

private:
    npc::InventoryForTraderManager& _finds;
};

}  // namespace loot
