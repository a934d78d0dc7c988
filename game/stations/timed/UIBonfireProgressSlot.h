#pragma once
#include "engine/scene/Component.h"
#include "game/stations/timed/ProductionSlots.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Image;
class Slider;
class Text;
}  // namespace engine
namespace items {
struct Item;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

struct StationRecipe;

// A slot of a station that makes several things side by side: for sale, open, at work or done.
class UIBonfireProgressSlot final : public engine::Component {
public:
    FIELDS(_background, _readyBackground, _lock, _image, _count, _timer, _timerSlider, _take, _buy, _buyCost, _firstBuy,
           _speedUp, _speedUpCost, _speedUpDublon, _speedUpText, _animator, _hintAnimator, _hintText, _hintIcon)
    struct Actions {
        engine::Callback<int /*slot*/> OnBuy, OnFirstBuy, OnTake, OnSpeedUp;
    };
    void SetState(SlotCondition condition);
    void SetItem(const items::Item& item, int count);
    void ResetItem();
    void SetTimer(int seconds, int all);
    void SetCostBuy(int cost, bool firstBuy);  // of one that is for sale; the first way is without money
    void SetCostSpeedUp(int cost);             // below 0: the price comes later
    void SetBlink(bool on);
    void ShowHint(const std::string& text, const std::string& icon);
    void Listen(const Actions& actions, int slot);
    void Unlisten();

private:
    engine::Ref<engine::SceneObject> _background, _readyBackground, _lock, _speedUpDublon, _speedUpText;
    engine::Ref<engine::Image> _image, _hintIcon;
    engine::Ref<engine::Text> _count, _timer, _buyCost, _speedUpCost, _hintText;
    engine::Ref<engine::Slider> _timerSlider;
    engine::Ref<ui::UISimpleButton> _take, _buy, _firstBuy, _speedUp;
    engine::Ref<engine::Animator> _animator, _hintAnimator;
};

// A row of such slots.
class UIBonfireProgressContainerDisplay final : public engine::Component {
public:
    FIELDS(_slots)
    UIBonfireProgressSlot& operator[](int slot) const { return *_slots.at(slot); }
    void Listen(const UIBonfireProgressSlot::Actions& actions);
    void Unlisten();

private:
    std::vector<engine::Ref<UIBonfireProgressSlot>> _slots;
};

// Shows a thing, and how many.
class UIBonfireResultSlot final : public engine::Component {
public:
    FIELDS(_image, _count)
    void Set(const items::Item& item, int count);
    const items::Item* Item() const { return _item; }

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _count;
    const items::Item* _item = nullptr;
};

// Shows what the station makes of what lies in it.
class UIBonfireResultDisplay final : public engine::Component {
public:
    FIELDS(_input, _output, _back, _cook)
    void SetRecipe(const StationRecipe& recipe);
    void Listen(engine::Callback<> onBack, engine::Callback<> onCook);
    void Unlisten();

private:
    engine::Ref<UIBonfireResultSlot> _input, _output;
    engine::Ref<ui::UISimpleButton> _back, _cook;
};

}  // namespace stations
