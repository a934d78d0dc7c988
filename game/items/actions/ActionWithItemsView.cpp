#include "game/items/actions/ActionWithItemsView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace items {

void ActionWithItemsView::Listen(engine::Callback<> onUse, engine::Callback<> onRemove, engine::Callback<> onSplit) {
    _useButton->Listen({this, [this, onUse = std::move(onUse)] {
                            if (_interactableUseButton) _interactableUseButton->Click();
                            onUse();
                        }});
    _removeButton->Listen(std::move(onRemove));
    _splitButton->Listen(std::move(onSplit));
}
void ActionWithItemsView::Unlisten() { _useButton->Unlisten(), _removeButton->Unlisten(), _splitButton->Unlisten(); }

void ActionWithItemsView::EnableUseButton(bool enable, const std::string& text) {
    _useButton->Set(enable);
    const std::string upper = engine::Upper(text);
    for (const auto& each : {_useText, _useTextGray})
        if (each) each->SetText(upper);
}
void ActionWithItemsView::SetUseButtonItem(const std::string& item) {
    if (_interactableUseButton) _interactableUseButton->SetComponentUid("UseButton_" + item);
}
void ActionWithItemsView::EnableRemoveButton(bool enable) { _removeButton->Set(enable); }
void ActionWithItemsView::EnableSplitButton(bool enable) { _splitButton->Set(enable); }

}  // namespace items

COMPONENT(items::ActionWithItemsView)
