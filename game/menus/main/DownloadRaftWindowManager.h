#pragma once
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Device;
class Resources;
}  // namespace engine
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class DownloadRaftWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _download, _close)
    void Listen(engine::Callback<> onDownload, engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _download, _close;
};

struct DownloadRaftWindowManagerNeeds {
    using FromContainer = void;
    ads::AnalyticsRaft& _analytics;
    engine::Device& _device;
    engine::Resources& _resources;
};

// Leads to the page of another game of ours, in which one builds without hunger and enemies.
class DownloadRaftWindowManager final : public engine::Extends<ui::WindowManager<DownloadRaftWindowView>, ui::IPopUp>,
                                        DownloadRaftWindowManagerNeeds {
public:
    DownloadRaftWindowManager(DownloadRaftWindowView* view, DownloadRaftWindowManagerNeeds needs)
        : Extends(view), DownloadRaftWindowManagerNeeds(needs) {}
    void Listen() override;

private:
    void OnDownload();
    void OnClose();
};

}  // namespace menus
