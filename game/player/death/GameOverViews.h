#pragma once
// What a dead player sees: how he died, what he had, and what each way back would leave him.

#include "game/items/storage/StorageJson.h"
#include "game/ui/windows/WindowPrefab.h"

#include <vector>

namespace chains {
class GameOverInteractableGroup;
}
namespace engine {
class AudioSource;
class Slider;
class Text;
}  // namespace engine
namespace items {
class Items;
}
namespace shop {
class UISpecificCell;
}
namespace ui {
class UISimpleButton;
}

namespace player {

class SliderAndTextView final : public engine::Component {
public:
    FIELDS(_text, _slider)
    void Set(float current, float max);

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Slider> _slider;
};

// Shows a row of things as worn as they would be, if this share of what is left of them stayed.
class InventoryOnStatistic final : public engine::Component {
public:
    void Inject(items::Items* itemsDb) { _itemsDb = itemsDb; }
    FIELDS(_container, _itemCellPrefab)
    void Show(const std::vector<items::CellData>& cells, float durability);

private:
    engine::Ref<engine::Transform> _container;
    engine::Ref<shop::UISpecificCell> _itemCellPrefab;
    std::vector<engine::Ref<shop::UISpecificCell>> _items;
    items::Items* _itemsDb = nullptr;
};

struct GameOverOffer {
    std::string Reason;
    std::vector<items::CellData> Things;
    float FreeDurability = 1;  // the share that is left of his things after the free return
    float MaxHealth = 100, FreeHealth = 50, FreeHunger = 50, FreeThirst = 50;
    std::string Tutorial;  // the name of its one step; empty: the player knows it
};

// The buttons come when the window's clip calls for them.
class GameOverView : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _animator, _heading, _interactable, _audio, _freeButton, _healthPaid,
                 _healthFree, _hungerFree, _thirstFree, _inventoryPaid, _inventoryFree)
    OPERATIONS(ShowButtons)
    void ShowOffer(const GameOverOffer& offer);
    void HideWindow(engine::Callback<> onHide);  // with its animation
    void ShowButtons() { SetButtons(true); }
    void Unlisten() override;

protected:
    void OnEnable() override;
    void OnDisable() override { HushScene(false); }
    virtual void SetButtons(bool shown) { ShowButton(_freeButton, shown); }
    static void ShowButton(const engine::Ref<ui::UISimpleButton>& button, bool shown);
    engine::Ref<ui::UISimpleButton> _freeButton;

private:
    void HushScene(bool hushed);
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Text> _heading;
    engine::Ref<chains::GameOverInteractableGroup> _interactable;
    engine::Ref<engine::AudioSource> _audio;
    engine::Ref<SliderAndTextView> _healthPaid, _healthFree, _hungerFree, _thirstFree;
    engine::Ref<InventoryOnStatistic> _inventoryPaid, _inventoryFree;
};

// The window in which the way back is paid with a watch.
class StatisticsWindowView final : public GameOverView {
public:
    FIELDS_AFTER(GameOverView, _gameTime, _gameTimeLocalization, _watchRemainingText, _paidButton)
    void Listen(engine::Callback<> free, engine::Callback<> paid);
    void Unlisten() override;
    void SetTime(const std::string& label, const std::string& time);
    void SetWatch(int count);

private:
    void SetButtons(bool shown) override;
    engine::Ref<engine::Text> _gameTime, _gameTimeLocalization, _watchRemainingText;
    engine::Ref<ui::UISimpleButton> _paidButton;
};

enum class RespawnButtonType { Free, Watch, Video, Hard };

// The window in which the way back is free the first time, then costs a watch, a video, or dublons.
class StatisticsWindowView2 final : public GameOverView {
public:
    FIELDS_AFTER(GameOverView, _paidButtonFree, _paidButtonWatch, _paidButtonVideo, _paidButtonHard)
    void Listen(engine::Callback<> free, const engine::Callback<>& paid);
    void Unlisten() override;
    void SetPaidButtonType(RespawnButtonType type) { _paidButtonType = type; }

private:
    void SetButtons(bool shown) override;
    engine::Ref<ui::UISimpleButton> _paidButtonFree, _paidButtonWatch, _paidButtonVideo, _paidButtonHard;
    RespawnButtonType _paidButtonType = RespawnButtonType::Free;
};

}  // namespace player
