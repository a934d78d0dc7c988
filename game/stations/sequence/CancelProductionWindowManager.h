#pragma once
#include "game/stations/sequence/CancelProductionWindowValue.h"
#include "game/ui/windows/WindowManager.h"

namespace engine {
class Image;
}
namespace ui {
class UISimpleButton;
struct OnBack;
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
    CancelProductionWindowManager(CancelProductionWindowView* view, ui::OnBack& onBack)
        : Extends(view), _onBack(onBack) {}
    void Open(CancelProductionWindowValue value) override;
    void Listen() override;

private:
    void OnOk();
    void OnCancel();
    ui::OnBack& _onBack;
    CancelProductionWindowValue _value;
};

}  // namespace stations
