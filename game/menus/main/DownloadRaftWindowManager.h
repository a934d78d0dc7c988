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
struct OnBack;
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

// Building without hunger and enemies is a game of its own; this leads to it.
class DownloadRaftWindowManager final : public engine::Extends<ui::AbstractWindowManager, ui::IPopUp> {
public:
    DownloadRaftWindowManager(DownloadRaftWindowView* window, ads::AnalyticsRaft& analytics, ui::OnBack& onBack,
                              engine::Device& device, engine::Resources& resources)
        : Extends(window),
          _window(window),
          _analytics(analytics),
          _onBack(onBack),
          _device(device),
          _resources(resources) {}
    void Listen() override;

private:
    void OnDownload();
    void OnClose();
    engine::Ref<DownloadRaftWindowView> _window;
    ads::AnalyticsRaft& _analytics;
    ui::OnBack& _onBack;
    engine::Device& _device;
    engine::Resources& _resources;
};

}  // namespace menus
