/*
 * Connects the window's frame to its owner: one callback serves both the close button and the base
 * window's own way of closing, and each panel is attached to its place in the frame.
 */
#include "game/items/backpack/UIBackpackView.h"

#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

namespace items {

void UIBackpackView::Listen(engine::Callback<> onClose) {
    // The button gets a copy, since the next line moves the callback away.
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void UIBackpackView::Unlisten() { _close->Unlisten(); }
void UIBackpackView::AttachMain(ui::IPanel& panel) const { panel.Attach(*_main); }
void UIBackpackView::AttachSecondary(ui::IPanel& panel) const {
    panel.Attach(*_secondary);
    // Inactive lists are included, so one that is shown later starts at the top as well.
    for (auto* list : _secondary->Object().GetAllBelow<engine::ScrollView>(engine::Inactive::Include))
        list->SetVerticalPosition(1);  // another list begins at its top
}

}  // namespace items

COMPONENT(items::UIBackpackView)
COMPONENT(items::UISectionedBackpackView)
