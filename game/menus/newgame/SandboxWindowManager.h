#pragma once
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class Loading;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class SandboxWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _play, _close)
    void Listen(engine::Callback<> onPlay, engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _play, _close;
};

// Building on the player's own raft, of which nothing lasts. The menu's card opens it as long as Links.json tells no page
// of a game made for that.
class SandboxWindowManager final : public engine::Extends<ui::WindowManager<SandboxWindow>, ui::IPopUp> {
public:
    SandboxWindowManager(SandboxWindow* view, ads::AnalyticsRaft& analytics, app::Loading& loading)
        : Extends(view), _analytics(analytics), _loading(loading) {}
    void Show() override;
    void Listen() override;

private:
    void OnPlay();
    ads::AnalyticsRaft& _analytics;
    app::Loading& _loading;
};

}  // namespace menus
