#include "game/loot/locks/ModernLongUnlockPanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/cells/CellSetIcon.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace loot {

void UICellForLock::Set(items::Cell& cell) {
    AbstractDragCell::Set(cell);
    if (!cell.Thing || !_label) return;
    if (cell.Thing->Uid.Uid == "KeyCard" && cell.StackSize == 1) return _label->SetText("");
    const std::string held = std::to_string(cell.Quantity);
    const bool isDone = cell.Quantity >= cell.StackSize;
    _label->SetText((isDone ? held : "<color=#FF0000>" + held + "</color>") + "/" + std::to_string(cell.StackSize));
}

void ModernLongUnlockPanel::Set(items::IStorage& storage, const std::string& picture, const std::string& header,
                                const std::string& description, const std::vector<std::string>& products) {
    ui::UISupport::SetSprite(_image.Get(), picture);
    _header->SetText(header);
    _description->SetText(products.empty() ? description : "");
    for (std::size_t i = 0; i < _products.size(); ++i) {
        _products[i]->Object().SetActive(i < products.size());
        if (i < products.size()) ui::UISupport::SetSprite(_products[i].Get(), products[i]);
    }
    _container->Initialize(storage, true);
}
void ModernLongUnlockPanel::Listen(const engine::Callback<>& open, engine::Callback<> fill,
                                   const items::AbstractDragCell::Touch& click,
                                   const items::AbstractDragCell::Touch& drop, items::UIDragItem* dragItem) {
    const bool canPay = !app::BlockMechanicsService::IsBlocked(app::EMechanic::HardCurrencyLongUnlock);
    _openButton->Object().SetActive(canPay);
    _openButtonInTutorial->Object().SetActive(!canPay);
    _openButton->Listen(open);
    _openButtonInTutorial->Listen(open);
    _fillButton->Listen(std::move(fill));
    _container->Listen(click, drop, dragItem);
}
items::IStorage& ModernLongUnlockPanel::Storage() const { return *_container->Storage(); }
const std::vector<engine::Ref<items::AbstractDragCell>>& ModernLongUnlockPanel::Cells() const {
    return _container->Cells();
}
void ModernLongUnlockPanel::Unlisten() {
    _openButton->Unlisten(), _openButtonInTutorial->Unlisten(), _fillButton->Unlisten();
    _container->Unlisten();
}
void ModernLongUnlockPanel::Refresh(bool isDone, bool canFill, const std::string& button) {
    _container->Refresh();
    for (engine::Text* each : _openButton->Object().GetAllBelow<engine::Text>()) each->SetText(button);
    for (engine::Text* each : _openButtonInTutorial->Object().GetAllBelow<engine::Text>(engine::Inactive::Include))
        each->SetText(button);
    _openButtonInTutorial->Set(isDone);
    _fillButton->Set(canFill);
}

}  // namespace loot

COMPONENT(loot::UICellForLock)
COMPONENT(loot::ModernLongUnlockPanel)
