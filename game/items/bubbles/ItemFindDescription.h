#pragma once
#include "game/items/bubbles/BaseDescription.h"

namespace items {

// A bubble about a thing, with a button that leads to where it is made.
class ItemFindDescription final : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription, _make)
    void Init(const std::string& title, const std::string& text, const std::string& icon, engine::Callback<> onMake);

private:
    engine::Ref<ui::UISimpleButton> _make;
};

}  // namespace items
