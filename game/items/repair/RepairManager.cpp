#include "game/items/repair/RepairManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"

namespace items {

RepairManager::RepairManager(ui::WindowsController& windows)
    : _backpack(windows.Window<BackpackManager, std::string>()) {}
void RepairManager::Open(Cell& cell) {
    _cell = &cell;
    _backpack.Fire("Repair");
}

void RepairPanelView::Listen(engine::Callback<> onVideo, engine::Callback<> onIngridients, engine::Callback<> onBack) {
    _forVideo->Listen(std::move(onVideo)), _forIngridients->Listen(std::move(onIngridients)),
        _back->Listen(std::move(onBack));
}
void RepairPanelView::Unlisten() { _forVideo->Unlisten(), _forIngridients->Unlisten(), _back->Unlisten(); }
void RepairPanelView::Set(const std::string& icon, const std::vector<Ingredient>& ingredients,
                          const StackContainer& container) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    for (const auto& slot : _slots) slot->Show(false);
    _forIngridients->Object().SetActive(!ingredients.empty());
    for (std::size_t i = 0; i < std::min(_slots.size(), ingredients.size()); ++i)
        if (const Ingredient& each = ingredients[i]; each.Item)
            _slots[i]->Set(*each.Item, each.Amount, 0, container.Count(each.Thing));
}

void RepairPanelManager::Listen() {
    _view->Listen({this, &RepairPanelManager::RepairForVideo}, {this, &RepairPanelManager::RepairForIngridients},
                  {&_repairManager, &RepairManager::Back});
    _selectionManager.Filter(this, [](const Cell*, int, const CellContainer&) { return false; });
    if (const Cell* cell = _repairManager.RepairData(); cell && cell->Thing)
        _view->Set(cell->Thing->Icon, _ingredients, _playerBackpacks.GetInventoryWithBags());
}
void RepairPanelManager::Unlisten() {
    Extends::Unlisten();
    _selectionManager.Unfilter(this);
}
void RepairPanelManager::RepairForVideo() { _advertiseShow.ShowVideo("repair", {this, &RepairPanelManager::Repair}); }
void RepairPanelManager::RepairForIngridients() {
    _tryRemoveItems.Fire({.Ingredients = _ingredients,
                          .OnEnough = {this,
                                       [this] {
                                           for (const Ingredient& each : _ingredients)
                                               _removeItem.Fire(each.Thing.Uid, each.Amount, "Repair");
                                           Repair();
                                       }},
                          .Placement = "Repair"});
}
void RepairPanelManager::Repair() {
    if (Cell* cell = _repairManager.RepairData()) cell->Repair();
    _repairManager.Back();
}

class RepairInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<RepairPanelView>("RepairPanel");
        Bind<RepairManager>();
        Bind<RepairPanelManager>();
    }
};

}  // namespace items

COMPONENT(items::RepairPanelView)
SERVICE(items::RepairManager)
SERVICE(items::RepairPanelManager)
INSTALLER_OF("Game", items::RepairInstaller)
