#pragma once
#include "engine/scene/Component.h"
#include "game/ui/highlight/IInteractableComponent.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Canvas;
class Image;
class Rectangle;
class Text;
}  // namespace engine
namespace ui {
class InteractableComponent;
class UISimpleButton;
}  // namespace ui

namespace chains {

// Words beside an element, on the side of the screen's middle, which never leave the screen.
class InteractableText final : public engine::Component {
public:
    FIELDS(_text, _back, _line)
    void Show(const std::string& text, bool above);  // empty: none
    void Place(const engine::Rectangle& element);

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Rectangle> _back, _line;
    bool _isAbove = false;
};

// Darkens everything around the element, and tells when that is tapped.
class InteractableShadow final : public engine::Component {
public:
    FIELDS(_parts, _center, _hole)
    void Show(ui::InteractableViewType shape, bool blocksElement);
    void Listen(engine::Callback<> tapped);

private:
    std::vector<engine::Ref<ui::UISimpleButton>> _parts;
    engine::Ref<engine::Image> _center;  // catches what is meant for the element
    engine::Ref<engine::SceneObject> _hole;
};

struct SelecterTarget {
    engine::Ref<ui::InteractableComponent> Element;
    std::string Text;
    bool BlockClick = false, WithShadow = false;
    engine::Callback<const std::string& /*uid*/> OnPress, OnShadowPress;
};

// The one finger of the screen: a frame around an element, a hand that points at it, words, a shadow over the rest. It
// follows its element, and while that is away there is nothing of it.
class InteractableSelecter final : public engine::Component {
public:
    FIELDS(_body, _animator, _hands, _shadow, _textPush, _circleObject, _squareObject, _roundSquareObject)
    void Select(const engine::Trackable& owner, SelecterTarget target);
    void Deselect(const engine::Trackable& owner);  // unless it is somebody else's by now
    const ui::InteractableComponent* Element() const { return _target.Element.Get(); }
    bool IsShown() const;

private:
    void LateUpdate() override;
    void Drop();
    void AnchorToObject();
    void Follow();
    void HandAnimationStart();
    float HiddenWords(engine::Vector2 way) const;

    engine::Ref<engine::SceneObject> _body, _circleObject, _squareObject, _roundSquareObject;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Canvas> _hands;  // always in motion, so that nothing else is painted anew with them
    engine::Ref<InteractableShadow> _shadow;
    engine::Ref<InteractableText> _textPush;
    SelecterTarget _target;
    engine::Ref<const engine::Trackable> _owner;
    float _settling = 0;  // seconds in which its window may still put more on top
};

}  // namespace chains
