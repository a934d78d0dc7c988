#pragma once
#include "engine/scene/Component.h"

namespace ui {
class UISimpleButton;
}

namespace items {

class UIDragContainerDisplay;

// Cells that are opened one by one: the button stands on the next one.
class ExtendView final : public engine::Component {
public:
    FIELDS(ExtendButton, ExtendContainer)
    UIDragContainerDisplay& Container() const { return *ExtendContainer; }
    void Listen(engine::Callback<> onExtend);
    void Unlisten();
    void ShowExtendButton(bool show, int position);

private:
    engine::Ref<ui::UISimpleButton> ExtendButton;
    engine::Ref<UIDragContainerDisplay> ExtendContainer;
};

}  // namespace items
