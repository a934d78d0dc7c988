#pragma once
// Views with one and with two buttons, which features derive theirs from.

#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace engine {
class Text;
}

namespace ui {

class UISimpleButton;

class UIPopupWindow1Button : public SlidingWindowPrefab {
public:
    FIELDS_AFTER(SlidingWindowPrefab, _close, _ok, _header, _description)
    virtual void ToControl();
    void Listen(engine::Callback<> onClose, engine::Callback<> onOk);
    void Unlisten() override;
    using SlidingWindowPrefab::Show;
    void Show();  // for views that no window stack shows
    void SetHeader(const std::string& text);
    void SetDescription(const std::string& text);

protected:
    void Start() override { ToControl(); }
    engine::Ref<UISimpleButton> _close, _ok;  // either may be missing
    engine::Ref<engine::Text> _header, _description;
};

class UIPopupWindow2Buttons : public SlidingWindowPrefab {
public:
    FIELDS_AFTER(SlidingWindowPrefab, _close, _cancel, _ok)
    virtual void Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk);
    void Unlisten() override;

protected:
    engine::Ref<UISimpleButton> _close, _cancel, _ok;
};

// The same with a counter: "2/5", or "0/5" for a count below 0.
class UIBackToRaftPopup final : public AbstractWindowPrefab {
public:
    FIELDS_AFTER(AbstractWindowPrefab, _close, _cancel, _labels, _ok, _countObjects)
    void SetCount(int count, int max);
    void Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk);
    void Unlisten() override;

private:
    engine::Ref<UISimpleButton> _close, _cancel;
    engine::Ref<engine::SceneObject> _labels;
    engine::Ref<UISimpleButton> _ok;
    engine::Ref<engine::Text> _countObjects;
};

}  // namespace ui
