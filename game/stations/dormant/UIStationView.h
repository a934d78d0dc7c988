#pragma once
#include "game/ui/windows/WindowPrefab.h"

namespace ui {
struct IPanel;
class UISimpleButton;
}  // namespace ui

namespace stations {

// A window for two panels. Nobody opens it.
class UIStationView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _secondary)
    void Listen(engine::Callback<> close);
    void Unlisten() override;
    void AttachMain(ui::IPanel& panel) const;
    void AttachSecondary(ui::IPanel& panel) const;

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Transform> _main, _secondary;
};

}  // namespace stations
