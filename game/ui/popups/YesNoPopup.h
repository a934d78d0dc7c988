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

class YesNoPopup final : public SlidingWindowPrefab {
public:
    FIELDS_AFTER(SlidingWindowPrefab, _descr, _header, _yesButton, _closeButton, _noButton)
    void Listen(engine::Callback<> onYes, engine::Callback<> onNo);
    void Unlisten() override;
    void Refresh(const std::string& description, const std::string& header);
    void SetGrayButtons(bool isGrayIcons);
    void SetNoGreen(bool isGreen);

private:
    engine::Ref<engine::Text> _descr, _header;
    engine::Ref<UISimpleButton> _yesButton, _closeButton, _noButton;
};

struct YesNoPopupManagerData {
    std::string Uid;  // its texts are "Popups.UID.Header" and "Popups.UID.Description"
    engine::Callback<> OnYes, OnNo;
    bool GrayIcons = false;
    bool YesAfter = true;  // OnYes runs once the popup has closed
};

class YesNoPopupManager final
    : public engine::Extends<WindowManager<YesNoPopup>, IPopUp, IOpen<YesNoPopupManagerData>> {
public:
    using Data = YesNoPopupManagerData;
    YesNoPopupManager(YesNoPopup* view, framework::LocalizationManager& localization);
    void Open(Data data) override;
    void Listen() override;

private:
    void OnYes();
    void OnNo();
    framework::LocalizationManager& _localization;
    Data _data;
};

}  // namespace ui
