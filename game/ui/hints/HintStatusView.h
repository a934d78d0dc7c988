/*
 * Declares the boxes a hint is drawn in and the window that holds them. The window keeps one list
 * of boxes for hints and another for hints without a header, and refers to the chosen box only by
 * its base type. Virtual SetData and Resize therefore let a box with buttons stand in either list.
 */
#pragma once
#include "engine/time/Routine.h"
#include "game/ui/hints/HintStatusData.h"
#include "game/ui/windows/WindowPrefab.h"

#include <vector>

namespace engine {
class Image;
class Rectangle;
class Text;
}  // namespace engine

namespace ui {

class UIButtonTextIconCount;
class UISimpleButton;

// The box of a hint, which grows with its text. A view has one for each direction.
class HintStatusObject : public engine::Component {
public:
    FIELDS(_box, _header, _text, _textRect, _direction)
    HintDirection Direction() const { return _direction; }
    virtual void SetData(const HintStatusData& data);
    virtual void Resize();

protected:
    void Awake() override;
    void SetHeight(float height);
    engine::Ref<engine::Rectangle> _box;
    engine::Ref<engine::Text> _header, _text;
    engine::Ref<engine::Rectangle> _textRect;
    // Used when the scene sets no other direction.
    HintDirection _direction = HintDirection::Under;
    float _baseHeight = 0;
};

class HintStatusObjectButton final : public HintStatusObject {
public:
    FIELDS_AFTER(HintStatusObject, _button, _paidButton, _freeButton, _videoVariantButton, _dublonVariantButton,
                 _textVideoButton, _iconPaid)
    void SetData(const HintStatusData& data) override;
    void Resize() override;

private:
    bool HasPaidButton() const;
    engine::Ref<UIButtonTextIconCount> _button;
    engine::Ref<UISimpleButton> _paidButton, _freeButton;
    engine::Ref<engine::SceneObject> _videoVariantButton, _dublonVariantButton;
    engine::Ref<engine::Text> _textVideoButton;
    engine::Ref<engine::Image> _iconPaid;
};

// Shows a hint in one of its boxes. It closes after 5 seconds, or when the next touch ends.
class HintStatusView : public SlidingWindowPrefab {
public:
    FIELDS_AFTER(SlidingWindowPrefab, _hints, _hintsWithoutHeader)
    using SlidingWindowPrefab::Show;
    // The using line above keeps the base's other Show overloads callable, since declaring Show
    // here would hide them all.
    void Show();  // empty
    void Show(HintStatusData data, engine::Callback<> onClose);
    void Unshow();
    // The base asks for an override, and this view has no listeners to drop here.
    void Unlisten() override {}

private:
    void Update() override;
    void Choose();
    engine::Routine Open();
    engine::Routine Closing();
    void Start(engine::Routine routine);

    std::vector<engine::Ref<HintStatusObject>> _hints, _hintsWithoutHeader;
    engine::Ref<HintStatusObject> _currentHint;
    HintStatusData _data;
    engine::Callback<> _onClose;
    bool _isWait = false;
};

// Adds nothing to its base. It is a type of its own so that the installer can bind it to a
// separate prefab, "HintCenterView", next to "HintView".
class HintStatusCenterView final : public HintStatusView {
public:
    FIELDS_AFTER(HintStatusView)
};
class HintWithButtonView final : public HintStatusView {
public:
    FIELDS_AFTER(HintStatusView)
};

}  // namespace ui
