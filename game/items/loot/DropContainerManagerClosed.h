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
namespace loot {
class Container;
class DropContainerManager;
}  // namespace loot
namespace offers {
struct TryRemoveItems;
}
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace items {

class Items;
class UIDragContainerDisplay;
struct IStorage;

class UIDropContainerClosedPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _header, _onBreakVideo, _onBreakAxe, _inventory)
    void Set(IStorage& storage);
    void SetParameters(const std::string& header);
    void Listen(engine::Callback<> onBreak, engine::Callback<> onBreakAxe);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<ui::UISimpleButton> _onBreakVideo, _onBreakAxe;
    engine::Ref<UIDragContainerDisplay> _inventory;
};

struct DropContainerManagerClosedNeeds {
    using FromContainer = void;
    loot::DropContainerManager& _dropContainerManager;
    ads::AdvertiseShow& _advertiseShow;
    Items& _items;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    ui::OnBack& _onBack;
    offers::TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
    app::StatisticsInc& _statisticsInc;
};

// A locked container: what lies in it can be seen, and had for a video or a lockpick.
class DropContainerManagerClosed final
    : public engine::Extends<ui::PanelManager<UIDropContainerClosedPanel>, IBackpack>,
      DropContainerManagerClosedNeeds {
public:
    DropContainerManagerClosed(UIDropContainerClosedPanel* view, DropContainerManagerClosedNeeds needs);
    std::string Uid() const override { return "DropContainerClosed"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

private:
    void OnBreakVideo();
    void OnBreakAxe();
    void Open(loot::Container& container);
    ui::OpenSignal<std::string> _backpack;
    engine::Ref<loot::Container> _current;
};

}  // namespace items
