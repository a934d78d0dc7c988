#pragma once
#include "game/ui/windows/Hud.h"

namespace ui {
class UISimpleButton;
}

namespace building {

class ReplacePanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _cancel, _rotate, _replace)
    void Listen(engine::Callback<> cancel, engine::Callback<> rotate, engine::Callback<> replace);
    void Unlisten() override;
    void Show(bool on) { Object().SetActive(on); }

private:
    void Update() override;  // the back key cancels, too
    engine::Ref<ui::UISimpleButton> _cancel, _rotate, _replace;
    engine::Callback<> _onCancel;
};

}  // namespace building
