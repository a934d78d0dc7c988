#pragma once
#include "engine/scene/Component.h"
#include "game/items/giving/ItemsForAdd.h"

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace items {

class RareView;

// Only shows a thing and how many there are, or how many of those needed.
class UISimpleCell : public engine::Component {
public:
    FIELDS(_icon, _quantity, _rareView, _enabled, _disabled)
    void Set(const ItemForAdd& thing);                // with its rarity
    void Set(const items::Item& item, int quantity);  // one is shown without a number
    void Set(const items::Item& item, int needed, int owned);
    void SetRare(int rare);
    void Enable(bool on);  // off: it looks empty
    void Show(bool on);
    void SetIcon(const std::string& icon);  // in place of the thing's own
    void SetQuantity(const std::string& text);
    const ItemForAdd& Item() const { return _item; }

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _quantity;
    engine::Ref<RareView> _rareView;
    engine::Ref<engine::SceneObject> _enabled, _disabled;
    ItemForAdd _item;
};
class UISimpleCell2 final : public UISimpleCell {
public:
    FIELDS_AFTER(UISimpleCell)
};

}  // namespace items
