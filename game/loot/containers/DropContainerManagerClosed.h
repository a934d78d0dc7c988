#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
struct RemoveItem;
struct StatisticsInc;
}  // namespace app
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UIDragContainerDisplay;
struct IStorage;
struct TryRemoveItems;
}  // namespace items
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace loot {

class Container;
class DropContainerManager;

class UIDropContainerClosedPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _header, _onBreakVideo, _onBreakAxe, _inventory)
    void Set(items::IStorage& storage);
    void SetParameters(const std::string& header);
    void Listen(engine::Callback<> onBreak, engine::Callback<> onBreakAxe);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<ui::UISimpleButton> _onBreakVideo, _onBreakAxe;
    engine::Ref<items::UIDragContainerDisplay> _inventory;
};

struct DropContainerManagerClosedNeeds {
    using FromContainer = void;
    DropContainerManager& _dropContainerManager;
    ads::AdvertiseShow& _advertiseShow;
    items::Items& _items;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    ui::OnBack& _onBack;
    items::TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
    app::StatisticsInc& _statisticsInc;
};

// A locked container: what lies in it can be seen, and had for a video or a lockpick.
class DropContainerManagerClosed final
    : public engine::Extends<ui::PanelManager<UIDropContainerClosedPanel>, items::IBackpack>,
      DropContainerManagerClosedNeeds {
public:
    DropContainerManagerClosed(UIDropContainerClosedPanel* view, DropContainerManagerClosedNeeds needs);
    std::string Uid() const override { return "DropContainerClosed"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

private:
    void OnBreakVideo();
    void OnBreakAxe();
    void Open(Container& container);
    ui::OpenSignal<std::string> _backpack;
    engine::Ref<Container> _current;
};

}  // namespace loot
