#pragma once
#include "game/items/table/Ingredient.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace items {
class UISimpleCell;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace loot {

struct LongUnlockNotEnoughResValue {
    engine::Callback<> OnDublons;  // he pays
    std::string Icon;
    int DublonsCost = 0;
    std::vector<items::Ingredient> Ingredients;
};

class LongUnlockNotEnoughResView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _cost, _cells, _recipeIcon, _closeButton, _buyButton, _impossibleButton)
    void Set(const LongUnlockNotEnoughResValue& value);
    void Listen(engine::Callback<> buy, engine::Callback<> close);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _cost;
    std::vector<engine::Ref<items::UISimpleCell>> _cells;
    engine::Ref<engine::Image> _recipeIcon;
    engine::Ref<ui::UISimpleButton> _closeButton, _buyButton;
    engine::Ref<engine::SceneObject> _impossibleButton;  // in place of _buyButton when that is too dear
};

// Offers to pay for what a lock still lacks.
class LongUnlockNotEnoughResManager final : public engine::Extends<ui::WindowManager<LongUnlockNotEnoughResView>,
                                                                   ui::IPopUp, ui::IOpen<LongUnlockNotEnoughResValue>> {
public:
    explicit LongUnlockNotEnoughResManager(LongUnlockNotEnoughResView* view) : Extends(view) {}
    void Open(LongUnlockNotEnoughResValue value) override;
    void Listen() override;

private:
    LongUnlockNotEnoughResValue _value;
};

}  // namespace loot
