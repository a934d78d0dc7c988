#pragma once
#include "engine/gui/PointerEvents.h"
#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Group;
class Image;
class Text;
struct Sprite;
}  // namespace engine

namespace ui {

// Makes its picture blink evenly.
class SurfaceFlash final : public engine::Component {
public:
    FIELDS(_speed)

private:
    void Update() override;
    float _speed = 1, _current = 1, _plus = 0;
};

// Narrows the first grid below it on 4:3 screens.
class ScaleGridTo4x3 final : public engine::Component {
public:
    FIELDS(_scale)

private:
    void Awake() override;
    float _scale = 0.88f;
};

class SpecialOffer final : public engine::Component {
public:
    MEMBER_ENUM(OfferType, None, BestCost, BestSeller)
    FIELDS(_bestCost, _bestSeller)
    void Show(bool cond, OfferType type);

private:
    engine::Ref<engine::SceneObject> _bestCost, _bestSeller;
};

struct UIElement {
    engine::Ref<engine::Image> Sprite;
    engine::Ref<engine::Text> Text;
    std::shared_ptr<engine::Sprite> HighlightSprite, DefaultSprite;
    bool UseColor = false;
    engine::Color HighlightColor, DefaultColor;
    FIELDS(Sprite, Text, HighlightSprite, DefaultSprite, UseColor, HighlightColor, DefaultColor)
    void SetHighlight() const { Set(HighlightSprite, HighlightColor); }
    void SetDefault() const { Set(DefaultSprite, DefaultColor); }

private:
    void Set(const std::shared_ptr<engine::Sprite>& sprite, engine::Color color) const;
};
class UIElementHighlight final : public engine::Component {
public:
    FIELDS(Elements)
    void SetHighlight();
    void SetDefault();

private:
    std::vector<UIElement> Elements;
};

// Moved over an inventory cell by tutorials. It hides itself when it wakes up, so its template is active.
class InteractableSelecterInventory final : public engine::Component {
public:
    FIELDS(_circle)
    engine::Image* Finger() const;
    engine::Image* Circle() const { return _circle.Get(); }

private:
    void Awake() override;
    engine::Ref<engine::Image> _circle;
};

// A text that asks for more room the longer it is.
class AutosizeLayoutTextRect final : public engine::Component {
public:
    FIELDS(_text, _minRectSize, _maxRectSize)
    const std::string& Text() const;
    void SetText(const std::string& text);

private:
    engine::Ref<engine::Text> _text;
    int _minRectSize = 0, _maxRectSize = 10000;
};

// The ring at the crosshair that fills until a weapon is ready again.
class PauseAim final : public engine::Component {
public:
    void ShowPause(float time);
    void HidePause();

private:
    void Update() override;
    double _startTime = 0;
    float _allTime = 0;
};

class AimCursor final : public engine::Component {};  // marks the crosshair

// Sizes of the testers' buttons, in shares of the screen.
class TestGUI final : public engine::Component {
public:
    FIELDS(_buttonHeightProportion, _buttonWidthProportion, ItemStackSize, _isTest)
    int ItemStackSize = 0;

private:
    float _buttonHeightProportion = 3, _buttonWidthProportion = 8;
    bool _isTest = false;
};

}  // namespace ui
