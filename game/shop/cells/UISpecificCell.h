#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Image;
class SceneObject;
class Text;
}  // namespace engine
namespace items {
class RareView;
struct Item;
}  // namespace items

namespace shop {

// A cell for a thing with its rarity, and with how worn it is, or would be after a repair.
class UISpecificCell final : public engine::Component {
public:
    FIELDS(_icon, _quantity, _wear, _oldWear, _broken, _rare)
    void Set(const items::Item& item, int quantity, int rare);
    void SetDurability(int shown, int max, int old);  // -1: broken

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _quantity;
    engine::Ref<engine::Image> _wear, _oldWear;
    engine::Ref<engine::SceneObject> _broken;
    engine::Ref<items::RareView> _rare;
};

}  // namespace shop
