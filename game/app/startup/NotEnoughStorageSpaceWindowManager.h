#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace framework {
class LocalizationManager;
}
namespace ui {
class UIPopupWindow1Button;
}

namespace app {

struct NotEnoughStorageSpaceWindowManagerData {
    std::string Uid;    // its text is "Popups.UID.Description"
    int NeedSpace = 0;  // megabytes
    engine::Callback<> OnClose;
};

// Tells how much room the disk lacks. Its button only calls OnClose: whoever opened the window closes it there.
class NotEnoughStorageSpaceWindowManager final
    : public engine::Extends<ui::WindowManager<ui::UIPopupWindow1Button>, ui::IPopUp,
                             ui::IOpen<NotEnoughStorageSpaceWindowManagerData>> {
public:
    using Data = NotEnoughStorageSpaceWindowManagerData;
    NotEnoughStorageSpaceWindowManager(ui::UIPopupWindow1Button* view, framework::LocalizationManager& localization);
    void Open(Data data) override { _data = std::move(data); }
    void Listen() override;

private:
    void OnClose() { _data.OnClose(); }
    framework::LocalizationManager& _localizationManager;
    Data _data;
};

}  // namespace app
