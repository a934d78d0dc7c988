/*
 * Splits a notice into a view, which knows only finished texts and buttons, and a manager, which
 * knows the ids and the localization. A caller opens the manager with an id and never touches the
 * view.
 */
#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}

namespace ui {

class UISimpleButton;

struct SimpleAlertValue {
    std::string Header, Text;
};

class UIAlertAttentionPopup final : public SlidingWindowPrefab {
public:
    FIELDS_AFTER(SlidingWindowPrefab, _header, _attention, _descr, _okButton, _closeButton)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    // Takes texts that are already translated and shows them unchanged.
    void Refresh(const std::string& header, const std::string& attention, const std::string& description);

private:
    engine::Ref<engine::Text> _header, _attention, _descr;
    engine::Ref<UISimpleButton> _okButton, _closeButton;
};

// Tells the player something that he has to know. Opened with the id of its text: "Popups.UID.Description".
class AlertAttentionPopupManager final
    : public engine::Extends<WindowManager<UIAlertAttentionPopup>, IPopUp, IOpen<std::string>> {
public:
    AlertAttentionPopupManager(UIAlertAttentionPopup* view, framework::LocalizationManager& localization);
    void Open(std::string uid) override;
    void Listen() override;

private:
    void OnClose();
    // Held by reference, so the localization must outlive the manager.
    framework::LocalizationManager& _localization;
};

}  // namespace ui
