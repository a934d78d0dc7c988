#pragma once
#include "game/ui/windows/Panels.h"

namespace ui {
class UISimpleButton;
}

namespace craft {

// The recipes on the left, what there is to say of one on the right.
class CraftMainWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _secondary, _backPanel)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    void AttachFirst(ui::IPanel& panel) { panel.Attach(_main->GetTransform()); }
    void AttachSecond(ui::IPanel& panel) { panel.Attach(_secondary->GetTransform()); }
    void ShowBack(bool on) { _backPanel->SetActive(on); }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::SceneObject> _main, _secondary, _backPanel;
};

}  // namespace craft
