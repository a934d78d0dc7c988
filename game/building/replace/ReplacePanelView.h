#pragma once
#include "game/ui/windows/Hud.h"

namespace ui {
class UIPressAndHoldButton;
class UISimpleButton;
class UISwitchButton2;
}  // namespace ui

namespace building {

struct ReplacePanelActions {
    engine::Callback<> OnCancel, OnRotate, OnHoldRotate, OnReplace, OnRemove, OnAutoFinder, OnGetForReplace;
};

class ReplacePanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _cancel, _rotate, _replace, _remove, _getForReplace, _autoFinderButton)
    void Listen(ReplacePanelActions actions);
    void Unlisten() override;

    void Hide() { Object().SetActive(false); }
    void ShowChoice();  // the buttons for choosing a piece that stands
    void HideCancel();
    void ShowPiece(bool removable);  // the buttons for the piece that he holds: a new one can't be removed
    void SetAutoFinder(bool on);
    void BlinkGetForReplace();
    void SetInteractable(const std::string& uid);  // the name by which the story points at the button that places

private:
    void Update() override;
    void SetBlinking(bool on);
    engine::Ref<ui::UISimpleButton> _cancel, _replace, _remove, _getForReplace;
    engine::Ref<ui::UIPressAndHoldButton> _rotate;
    engine::Ref<ui::UISwitchButton2> _autoFinderButton;
    engine::Callback<> _onCancel;  // of the cancel button and the back key
};

}  // namespace building
