#pragma once
#include "game/items/cells/UISimpleCell.h"

namespace framework {
class TextLocalization;
}

namespace offers {

// A cell with the thing's name below.
class UIGachiSlot final : public items::UISimpleCell {
public:
    FIELDS_AFTER(items::UISimpleCell, _name)
    void Set(const items::ItemForAdd& thing);

private:
    engine::Ref<framework::TextLocalization> _name;
};

}  // namespace offers
