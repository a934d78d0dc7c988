#include "game/stations/dormant/ConstructionUpgradePopupManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/storage/StackContainer.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

void UIConstructionUpgradePopup::Listen(engine::Callback<> onUpgrade, engine::Callback<> onCancel) {
    _upgrade->Listen(std::move(onUpgrade)), _cancel->Listen(onCancel);
    ListenClose(std::move(onCancel));
}
void UIConstructionUpgradePopup::Unlisten() { _upgrade->Unlisten(), _cancel->Unlisten(); }
void UIConstructionUpgradePopup::Set(const std::string& currentIcon, const std::string& nextIcon,
                                     const std::string& header, const std::vector<items::Ingredient>& ingredients,
                                     const items::StackContainer& inventory) {
    ui::UISupport::SetSprite(_currentLevel.Get(), currentIcon);
    ui::UISupport::SetSprite(_nextLevel.Get(), nextIcon);
    _header->SetText(header);
    for (std::size_t i = 0; i < _ingredients.size(); ++i) {
        const items::Ingredient* need = i < ingredients.size() ? &ingredients[i] : nullptr;
        _ingredients[i]->Show(need && need->Item);
        if (need && need->Item) _ingredients[i]->Set(*need->Item, need->Amount, 0, inventory.Count(need->Thing));
    }
}

void ConstructionUpgradePopupManager::Open(Data data) {
    _data = std::move(data);
    _view->Set(_data.CurrentIcon, _data.NextIcon, engine::Upper(_localization.Get(_data.Construction, "Name")),
               _data.Ingredients, _backpacks.GetInventoryWithBags());
}
void ConstructionUpgradePopupManager::Listen() {
    _view->Listen({this, &ConstructionUpgradePopupManager::OnUpgrade}, {this, [this] { CloseSelf(); }});
}
void ConstructionUpgradePopupManager::OnUpgrade() {
    const auto onEnough = [this, data = _data] {
        data.OnEnough();
        CloseSelf();
    };
    _removeItems.Fire(
        {.Ingredients = _data.Ingredients, .OnEnough = {this, onEnough}, .Placement = "Construction.Upgrade"});
}

}  // namespace stations

COMPONENT(stations::UIConstructionUpgradePopup)
SERVICE(stations::ConstructionUpgradePopupManager)
