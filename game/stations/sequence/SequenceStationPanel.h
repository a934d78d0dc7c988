#pragma once
#include "game/stations/windows/UIStationAbstractPanel.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <string>
#include <vector>

namespace craft {
enum class RecipeCloseReason;
}
namespace engine {
class Animator;
class Image;
class Text;
}  // namespace engine
namespace items {
class InventoryFullHint;
class StackContainer;
}  // namespace items
namespace player {
struct WindowView;
}
namespace ui {
class UISwitchButton2;
}

namespace stations {

class UIUpgradableResultDisplay;
enum class SequenceStationCellState;
struct SequenceStationOrdinarySlotData;
struct StationRecipe;

// Shows what was taken, rising over its cell.
class SequenceSlotHint final : public engine::Component {
public:
    FIELDS(_hintText, _hintIcon, _hintAnimator)
    void ShowHint(int amount, const std::string& icon);

private:
    engine::Ref<engine::Text> _hintText;
    engine::Ref<engine::Image> _hintIcon;
    engine::Ref<engine::Animator> _hintAnimator;
};

// The main cell: what cooks now, or is done and finds no other place.
class SequenceStationMainSlot final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _timerText, _icon, _iconEmpty, _quantityText, _readyBackground, _hinTakeItem,
                 _transparencyColor)
    void SetCell(const std::string& icon, int amount);  // an empty icon: nothing
    void SetReady(bool ready);
    void SetTimer(const std::string& text);
    void ShowHintTakeItem(const std::string& icon, int amount) { _hinTakeItem->ShowHint(amount, icon); }

private:
    engine::Ref<engine::Text> _timerText, _quantityText;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::SceneObject> _iconEmpty, _readyBackground;
    engine::Ref<SequenceSlotHint> _hinTakeItem;
    engine::Color _transparencyColor{1, 1, 1, 0.5f};  // while it cooks
};

// A cell of the row: what waits, what is done, nothing, or one to be bought.
class SequenceStationOrdinarySlot final : public engine::Component {
public:
    FIELDS(_enabledView, _disabledView, _hintView, _readyBackground, _lockState, _icon, _itemCounter, _hinTakeItem)
    void Listen(int index, engine::Callback<> onBuy, engine::Callback<int> onCellClick);
    void Set(const SequenceStationOrdinarySlotData& cell);
    void EnableHint(bool enable);  // in place of the price, while the story wants something else
    void ShowHintTakeItem(const std::string& icon, int amount) { _hinTakeItem->ShowHint(amount, icon); }

private:
    engine::Ref<ui::UISimpleButton> _enabledView, _disabledView;
    engine::Ref<engine::SceneObject> _hintView, _readyBackground, _lockState;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _itemCounter;
    engine::Ref<SequenceSlotHint> _hinTakeItem;
};

// A cell is told by its place in the row; -1 is the main one.
class SequenceStationPanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _resultDisplay, _recipeNotSelectedPanel, _mainSlot, _ordinarySlots,
                 _takeButtons, _cookButton, _hintEndSlots, _inventoryFullHints, _buttons, _worldNotOpened, _lack,
                 _lackText, _notEnoughStationLevel, _notEnoughPlayerLevel, _needPlayerLevel)

    struct Actions {
        engine::Callback<> OnStartCook, OnBuyCell, OnSpeedUp;
        engine::Callback<int> OnCellClick;
    };
    void Listen(const Actions& actions);

    void SetRecipe(const StationRecipe& recipe, const items::StackContainer& inventory, int seconds,
                   const std::vector<player::WindowView>& effects);
    void SetRecipeOpen(craft::RecipeCloseReason reason, const std::string& text);
    void SetLack(const std::string& text);  // what is missing, told on the cook button; empty: nothing
    void ResetRecipe();
    void SetSpeedUpButton(bool show, bool enable);

    void SetOrdinarySlots(const std::vector<SequenceStationOrdinarySlotData>& cells);
    void EnableHints(bool enable);
    SequenceStationMainSlot& MainSlot() { return *_mainSlot; }
    void SetTakeButton(int cell, SequenceStationCellState state);
    void EnableHintEndSlots(bool enable);  // in place of the cook button
    void ShowInventoryFull(int cell);
    void ShowHintTakeItem(int cell, const std::string& icon, int amount);
    void SetTakeTarget(int cell, const std::string& station);  // where the story points when it says: take it

private:
    engine::Ref<UIUpgradableResultDisplay> _resultDisplay;
    engine::Ref<engine::SceneObject> _recipeNotSelectedPanel, _hintEndSlots, _buttons;
    engine::Ref<SequenceStationMainSlot> _mainSlot;
    std::vector<engine::Ref<SequenceStationOrdinarySlot>> _ordinarySlots;
    std::vector<engine::Ref<ui::UISwitchButton2>> _takeButtons;  // the main cell's first
    engine::Ref<ui::UISimpleButton> _cookButton;
    std::vector<engine::Ref<items::InventoryFullHint>> _inventoryFullHints;  // the main cell's first
    engine::Ref<engine::SceneObject> _lack;
    engine::Ref<engine::Text> _lackText;
    engine::Ref<engine::SceneObject> _worldNotOpened, _notEnoughStationLevel, _notEnoughPlayerLevel;
    engine::Ref<engine::Text> _needPlayerLevel;
};

}  // namespace stations
