#include "game/loot/containers/DropContainerManagerClosed.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowSignals.h"

namespace loot {

void UIDropContainerClosedPanel::Set(items::IStorage& storage) {
    _inventory->Initialize(storage, false);
    _inventory->Refresh();
}
void UIDropContainerClosedPanel::SetParameters(const std::string& header) { _header->SetText(header); }
void UIDropContainerClosedPanel::Listen(engine::Callback<> onBreak, engine::Callback<> onBreakAxe) {
    _onBreakVideo->Listen(std::move(onBreak)), _onBreakAxe->Listen(std::move(onBreakAxe));
}
void UIDropContainerClosedPanel::Unlisten() { _onBreakVideo->Unlisten(), _onBreakAxe->Unlisten(); }

DropContainerManagerClosed::DropContainerManagerClosed(UIDropContainerClosedPanel* view,
                                                       DropContainerManagerClosedNeeds needs)
    : Extends(view),
      DropContainerManagerClosedNeeds(needs),
      _backpack(_windows.Window<items::BackpackManager, std::string>()) {}
void DropContainerManagerClosed::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _current = _dropContainerManager.Current();
    if (!_current) return;
    _view->Set(*_current->ItemsToDrop);
    _view->SetParameters(_items.Contains(_current->Uid)
                             ? _localization.Get(_current->Uid, "Name")
                             : _localization.Get(_current->Name.empty() ? "Enemy." + _current->Uid : _current->Name));
}
void DropContainerManagerClosed::Listen() {
    _view->Listen({this, &DropContainerManagerClosed::OnBreakVideo}, {this, &DropContainerManagerClosed::OnBreakAxe});
}
void DropContainerManagerClosed::OnBreakVideo() {
    if (!_current) return;
    _statisticsInc.Fire("player.break." + _current->Uid);
    _advertiseShow.ShowVideo("crack", {this, [this, asked = _current] {
                                           if (asked) Open(*asked);
                                       }});
}
void DropContainerManagerClosed::OnBreakAxe() {
    if (!_current) return;
    const items::Item* lockpick = _items.Get("Lockpick");
    _tryRemoveItems.Fire({.Ingredients = {{.Thing = lockpick->Uid, .Item = lockpick, .Amount = 1}},
                          .OnEnough = {this,
                                       [this, asked = _current] {
                                           if (!asked) return;
                                           _removeItem.Fire("Lockpick", 1, "CloseDropcontainer");
                                           Open(*asked);
                                       }},
                          .Placement = "buy.axe.hack"});
}
void DropContainerManagerClosed::Open(Container& container) {
    _dropContainerManager.Break(container);
    if (_dropContainerManager.Current() != &container) return;  // he stands at another by now
    _onBack.Fire();
    _backpack.Fire("DropContainer");
}

class DropContainerClosedInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<UIDropContainerClosedPanel>("DropContainerClosed");
        Bind<DropContainerManagerClosed>();
    }
};

}  // namespace loot

COMPONENT(loot::UIDropContainerClosedPanel)
SERVICE(loot::DropContainerManagerClosed)
INSTALLER_OF("Game", loot::DropContainerClosedInstaller)
