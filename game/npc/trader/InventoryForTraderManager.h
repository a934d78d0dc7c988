#pragma once
#include "game/ui/windows/Panels.h"

#include <vector>

namespace app {
struct ItemsRefresh;
}
namespace items {
class InventoryInfoManagerNEW;
class PlayerBackpacksManager;
class SelectionManager;
class UIDragItem;
struct Cell;
struct IStorage;
struct PlayerParametersRefresh;
}  // namespace items
namespace shop {
class MailManager;
}

namespace npc {

class UIInventoryPanelForShop;

struct InventoryForTraderManagerNeeds {
    using FromContainer = void;
    items::PlayerBackpacksManager& _backpacks;
    items::SelectionManager& _selection;
    items::UIDragItem& _dragItem;
    items::InventoryInfoManagerNEW& _rules;  // of what may lie where: it answers the selection by itself
    items::PlayerParametersRefresh& _parametersRefresh;
    shop::MailManager& _mail;
};

// The player's finds, beside what the trader does with them.
class InventoryForTraderManager final : public ui::PanelManager<UIInventoryPanelForShop>,
                                        InventoryForTraderManagerNeeds {
public:
    InventoryForTraderManager(UIInventoryPanelForShop* view, InventoryForTraderManagerNeeds needs);
    std::string Uid() const override { return "InventoryForTrader"; }
    void SetArtifacts();  // anew, as the window opens
    void Detach() override;
    void Listen() override;
    void Unlisten() override;

    // What the trader gives back goes where it came from, else where there is room, else to the mail.
    void GiveBack(items::Cell& cell, const std::string& source);

private:
    std::vector<items::IStorage*> Shown() const;  // what he wears, his belt, his bags
    void ShowFinds();                             // also when the shop above has closed: it sells backpacks
    void OnItemClick(int index, items::IStorage& storage);
    void OnEquipmentDrag(int index, items::IStorage& storage);
    void OnBackpackDrag(int index, items::IStorage& storage);
    void OnRefresh();
    bool _isListening = false;
};

}  // namespace npc
