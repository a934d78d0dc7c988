#pragma once
#include "game/ui/windows/WindowManager.h"

namespace engine {
class Device;
class Resources;
class Text;
}  // namespace engine
namespace framework {
struct IDataService;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace ads {

class PrivacyUpdateWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _accept, _more, _address)
    void Listen(engine::Callback<> onAccept, engine::Callback<> onMore);
    void Unlisten() override;
    void ShowAddress(const std::string& url);  // in case no browser opens

private:
    engine::Ref<ui::UISimpleButton> _accept, _more;
    engine::Ref<engine::Text> _address;
};

struct PrivacyUpdateWindowManagerNeeds {
    using FromContainer = void;
    framework::IDataService& _dataService;
    engine::Device& _device;
    engine::Resources& _resources;
};

// The game's own notice about the player's data. Opened with what comes after he has accepted it.
class PrivacyUpdateWindowManager final
    : public engine::Extends<ui::WindowManager<PrivacyUpdateWindow>, ui::IPopUp, ui::IOpen<engine::Callback<>>>,
      PrivacyUpdateWindowManagerNeeds {
public:
    static constexpr const char* IS_PRIVACY_SHOWN_KEY = "IsPermissionShow";

    PrivacyUpdateWindowManager(PrivacyUpdateWindow* window, PrivacyUpdateWindowManagerNeeds needs);
    void Open(engine::Callback<> callback) override { _callback = std::move(callback); }
    void Listen() override;

private:
    void OnAccept();
    void OnMore();
    engine::Callback<> _callback;
};

}  // namespace ads
