/*
 * Declares the pop-up that lets the player drop a queued recipe: a view with an icon and its
 * buttons, and the manager that opens it with a CancelProductionWindowValue. The answer comes back
 * through OnOk or OnCancel.
 */
#pragma once
#include "game/stations/sequence/CancelProductionWindowValue.h"
#include "game/ui/windows/WindowManager.h"

namespace engine {
class Image;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace stations {

class CancelProductionWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _icon, _ok, _cancel, _close)
    void Listen(engine::Callback<> onOk, engine::Callback<> onCancel);
    void Unlisten() override;
    void SetIcon(const std::string& icon);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _ok, _cancel, _close;
};

// Asks whether a recipe that waits shall go.
class CancelProductionWindowManager final : public engine::Extends<ui::WindowManager<CancelProductionWindowView>,
                                                                   ui::IPopUp, ui::IOpen<CancelProductionWindowValue>> {
public:
    explicit CancelProductionWindowManager(CancelProductionWindowView* view) : Extends(view) {}
    void Open(CancelProductionWindowValue value) override;
    void Listen() override;

private:
    void OnOk();
    void OnCancel();
    // A member because OnOk and OnCancel take no arguments, so whatever they need of the opening
    // value has to be found here.
    CancelProductionWindowValue _value;
};

}  // namespace stations
