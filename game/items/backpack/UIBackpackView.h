#pragma once
#include "game/ui/windows/WindowPrefab.h"

namespace ui {
class UISimpleButton;
struct IPanel;
}  // namespace ui

namespace items {

// A window's frame for two panels: what the player carries, and what he exchanges it with.
class UIBackpackView : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _secondary)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    void AttachMain(ui::IPanel& panel) const;
    void AttachSecondary(ui::IPanel& panel) const;

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Transform> _main, _secondary;
};

class UISectionedBackpackView final : public UIBackpackView {
public:
    FIELDS_AFTER(UIBackpackView)
};

}  // namespace items
