#pragma once
#include "game/items/bubbles/BaseObjectDescription.h"

namespace items {

struct Item;

// On an element that shows a thing.
class ItemObjectFindDescription final : public BaseObjectDescription, public engine::IPointerClick {
public:
    ObjectDescriptionType Type() const override { return ObjectDescriptionType::ItemFind; }
    void SetItem(const Item* item);  // none: a tap tells nothing
    void SetItem(const std::string& name, const std::string& icon) { _name = name, _icon = icon; }
    void OnPointerClick(engine::PointerEvent&) override;
};

}  // namespace items
