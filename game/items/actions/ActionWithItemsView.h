#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Text;
}
namespace ui {
class InteractableComponent;
class UISwitchButton;
}  // namespace ui

namespace items {

// What can be done with the picked thing: use it, halve it, throw it away.
class ActionWithItemsView final : public engine::Component {
public:
    FIELDS(_useButton, _removeButton, _splitButton, _interactableUseButton, _useText, _useTextGray)
    void Listen(engine::Callback<> onUse, engine::Callback<> onRemove, engine::Callback<> onSplit);
    void Unlisten();
    void EnableUseButton(bool enable, const std::string& text);
    void SetUseButtonItem(const std::string& item);
    void EnableRemoveButton(bool enable);
    void EnableSplitButton(bool enable);

private:
    engine::Ref<ui::UISwitchButton> _useButton, _removeButton, _splitButton;
    engine::Ref<ui::InteractableComponent> _interactableUseButton;
    engine::Ref<engine::Text> _useText, _useTextGray;
};

}  // namespace items
