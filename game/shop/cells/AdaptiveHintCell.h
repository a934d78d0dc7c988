#pragma once
#include "game/items/cells/UISimpleCell.h"

namespace items {
class DescriptionsClicker;
}
namespace ui {
class HintStatusComponent;
}

namespace shop {

// A thing in a shop. A tap tells about it: in a window what is carried, in a hint what isn't.
class AdaptiveHintCell final : public items::UISimpleCell {
public:
    FIELDS_AFTER(items::UISimpleCell, _descriptionsClicker, _hintStatusComponent)
    void SelectHint(items::ThingClass kind, const std::string& uid);

private:
    engine::Ref<items::DescriptionsClicker> _descriptionsClicker;
    engine::Ref<ui::HintStatusComponent> _hintStatusComponent;
};

}  // namespace shop
