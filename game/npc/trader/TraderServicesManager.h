#pragma once
#include "game/npc/trader/ArtefactPayment.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Random;
}
namespace framework {
struct IDataService;
}
namespace items {
class PlayerBackpacksManager;
class SelectionManager;
class UIDragItem;
struct IArtefactsContainer;
struct IStorage;
struct PutFilterData;
}  // namespace items
namespace money {
struct CoinsAdd;
}
namespace player {
class RightPanelManager;
}
namespace shop {
class MailManager;
}
namespace ui {
class WindowsController;
}

namespace npc {

class BuyDefineManager;
class InventoryForTraderManager;
class RepairArtefactManager;
class TraderPanelView2;
class TraderSlotsView;

struct TraderServicesManagerNeeds {
    using FromContainer = void;
    InventoryForTraderManager& _inventory;
    items::ArtefactCostsDataService& _costs;
    ArtefactPayment& _payment;
    items::IArtefactsContainer& _artefacts;
    BuyDefineManager& _define;
    RepairArtefactManager& _repair;
    items::SelectionManager& _selection;
    items::PlayerBackpacksManager& _backpacks;
    items::UIDragItem& _dragItem;
    shop::MailManager& _mail;
    player::RightPanelManager& _rightPanel;
    ui::WindowsController& _windows;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsAdd& _statisticsAdd;
    app::ItemsRefresh& _itemsRefresh;
    money::CoinsAdd& _coinsAdd;
    framework::IDataService& _dataService;
    engine::Random& _random;
};

// What the trader does with finds: he buys them, tells what they are, breaks them up and mends them. Up to four lie in his
// slots to be sold or broken; what is still there when the tab closes, or when the game starts, goes back to the player.
class TraderServicesManager final : public engine::Extends<ui::PanelManager<TraderPanelView2>, engine::IInitializable>,
                                    TraderServicesManagerNeeds {
public:
    static const std::vector<std::string>& Tabs();

    TraderServicesManager(TraderPanelView2* view, TraderServicesManagerNeeds needs);
    std::string Uid() const override { return "TraderServices"; }
    void Initialize() override;
    void OpenTab(const std::string& tab);  // an unknown one is the first
    void Close();
    void Listen() override;  // marks the open tab, and shows the find as it is now

private:
    struct Yield {  // of what lies in the slots
        int Min = 0, Max = 0, Price = 0;
    };
    int GetPrice(const items::Cell& cell, items::ArtefactOperationType operation, items::ArtefactCostOptions option,
                 int* range = nullptr) const;
    Yield GetYield(const items::Cell& cell) const;
    Yield GetYield() const;

    void OpenSlots(TraderSlotsView& slots);
    void CloseSlots();
    void RefreshSlots();
    void OnSlotClick(int index, items::IStorage& storage);
    void OnSlotDrag(int index, items::IStorage& storage);
    bool Takes(const items::PutFilterData& drop) const;
    void OnSlotsButton();
    void Trade(const Yield& yield);

    void OnSelect(items::Cell* cell);
    void FollowFind();  // which he has dragged into another cell
    void ShowItem();
    int GetRepairCost(const items::Cell& cell) const;
    void OnInfo();
    void OnIdentify();
    void OnReroll();
    void OnRepair();
    ArtefactOffer Offer(items::ArtefactCostOptions by, int cost, const char* placement,
                        engine::Callback<> onPaid) const;

    std::string _currentTab;
    engine::Ref<TraderSlotsView> _slots;  // of the open tab
    ShownFind _find;                      // that the open tab is about
};

}  // namespace npc
