#include "game/items/backpack/NotEnoughSpacePopupManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"

namespace craft {
class CraftMainWindowManager;
}

namespace items {
namespace {

constexpr const char* counter = "counter.notenoungspace";

}  // namespace

void UINotEnoughSpacePopup::Listen(engine::Callback<> onCreate, engine::Callback<> onClose) {
    _createButton->Listen(std::move(onCreate));
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void UINotEnoughSpacePopup::Unlisten() { _createButton->Unlisten(), _closeButton->Unlisten(); }

NotEnoughSpacePopupManager::NotEnoughSpacePopupManager(UINotEnoughSpacePopup* view,
                                                       NotEnoughSpacePopupManagerNeeds needs)
    : Extends(view), NotEnoughSpacePopupManagerNeeds(needs) {
    if (ui::WindowsController::Exists<craft::CraftMainWindowManager>())
        _crafting = _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>();
}
void NotEnoughSpacePopupManager::Open(std::vector<engine::Callback<>> actions) {
    _onNotExtend = actions.size() > 1 ? actions[1] : engine::Callback<>();
}

void NotEnoughSpacePopupManager::Show() {
    Extends::Show();
    _alertsShow.Fire("InventoryFull");
    const int shown = _dataService.GetInt(counter, 0);
    const IStorage* backpack = _playerBackpacks.SelectedBackpack();
    if (!shown && !backpack && CheckBackpackQuest()) return _statisticsAdd.Fire("no.space.inventory", 1);
    constexpr int every = 5;
    if ((!backpack || backpack->Uid() != "CoolBackpack") && (shown - 1) % every == 0)
        _statisticsAdd.Fire("big.backpack.offer", 1);
    OnClose();
}
void NotEnoughSpacePopupManager::Hide(engine::Callback<> onComplete) {
    if (CheckBackpackQuest()) _dataService.AddInt(counter), _dataService.Save();
    Extends::Hide(std::move(onComplete));
}
void NotEnoughSpacePopupManager::Listen() {
    _view->Listen({this, &NotEnoughSpacePopupManager::OnExtend}, {this, &NotEnoughSpacePopupManager::OnClose});
}

bool NotEnoughSpacePopupManager::CheckBackpackQuest() const {
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::ThingOffers)) return false;
    for (const StackContainer* each :
         {&_playerBackpacks.GetLargeBackpack(), &_playerBackpacks.GetBelt(), &_playerBackpacks.GetEquipment()})
        if (each->Contains("StartBackpack") || each->Contains("BigBackpack")) return false;
    return true;
}
void NotEnoughSpacePopupManager::OnClose() {
    CloseSelf();
    std::exchange(_onNotExtend, {})();
}
void NotEnoughSpacePopupManager::OnExtend() {
    OnClose();
    _crafting.Fire({.TabSwitch = "Decorative", .Recipe = "StartBackpack"});
}

class NotEnoughSpaceInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<UINotEnoughSpacePopup>("NotEnoughSpace");
        Bind<NotEnoughSpacePopupManager>();
    }
};

}  // namespace items

COMPONENT(items::UINotEnoughSpacePopup)
SERVICE(items::NotEnoughSpacePopupManager)
INSTALLER_OF("Game", items::NotEnoughSpaceInstaller)
