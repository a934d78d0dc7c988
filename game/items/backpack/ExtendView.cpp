#include "game/items/backpack/ExtendView.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

void ExtendView::Listen(engine::Callback<> onExtend) { ExtendButton->Listen(std::move(onExtend)); }
void ExtendView::Unlisten() {
    ExtendButton->Unlisten();
    ExtendContainer->Unlisten();
}
void ExtendView::Show(const IStorage* backpack) {
    if (_blockedLine) _blockedLine->SetActive(!backpack || backpack->Uid() == "StartBackpack");
}
void ExtendView::ShowExtendButton(bool show, int position) {
    ExtendButton->Object().SetActive(show);
    const auto& cells = ExtendContainer->Cells();
    if (!show || position < 0 || position >= static_cast<int>(cells.size())) return;
    ExtendButton->GetTransform().SetParent(&cells[position]->GetTransform(), engine::Keep::Local);
    ExtendButton->GetRectangle()->SetAnchoredPosition({});
}

}  // namespace items

COMPONENT(items::ExtendView)
