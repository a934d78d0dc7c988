/*
 * Declares the controller that joins the extractor's view with its manager, the backpack and the
 * purchase window. It keeps no amounts of its own: what is shown is read from the extractor at
 * each refresh. Its only state is which extractor it shows, whether it is listening and when the
 * next refresh is due.
 */
#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/stations/extractors/UiExtractorView.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
class LocalizationManager;
struct ITickService;
}  // namespace framework
namespace items {
class DragInventoryManagerExtendable;
class Items;
class PlayerBackpacksManager;
class VideoOrDublonsExtendedManager;
struct TryRemoveItems;
}  // namespace items
namespace markers {
class MarkerBehaviorSettings;
}

namespace stations {

class ExtractorInstance;
class ExtractorManager;
struct ExtractorProductValue;
struct ExtractorSettings;

struct UiExtractorManagerNeeds {
    using FromContainer = void;
    ExtractorManager& _extractorManager;
    ExtractorSettings& _settings;
    items::DragInventoryManagerExtendable& _inventory;
    items::PlayerBackpacksManager& _backpacks;
    items::Items& _items;
    markers::MarkerBehaviorSettings& _markers;
    ui::WindowsController& _windows;
    framework::LocalizationManager& _localization;
    framework::ITickService& _ticks;
    items::TryRemoveItems& _tryRemoveItems;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsAdd& _statisticsAdd;
    app::ItemsRefresh& _itemsRefresh;
    engine::Clock& _clock;
};

// The current extractor beside the backpack: what it has dug, how its cells are opened, and its next level.
class UiExtractorManager final
    : public engine::Extends<ui::PanelManager<UiExtractorView>, items::IBackpack, engine::ITickable>,
      UiExtractorManagerNeeds {
public:
    // The purchase window is fetched through _windows, which belongs to a base; bases are built
    // before members, so it is ready here.
    UiExtractorManager(UiExtractorView* view, UiExtractorManagerNeeds needs)
        : Extends(view),
          UiExtractorManagerNeeds(needs),
          _cellPurchase(_windows.Window<items::VideoOrDublonsExtendedManager, items::VideoOrDublonsExtendedValue>()) {}
    std::string Uid() const override { return "Extractor"; }
    void Listen() override;
    void Unlisten() override;
    void Detach() override;
    void Tick() override;

private:
    // The pointers lead into the extractor's own products, so they are fetched anew for each use
    // and not kept. Needs a valid _instance.
    std::vector<ExtractorProductValue*> Shown() const;  // those with a source, as many as there is room for
    void SetView();
    void Refresh();
    void RefreshUpgrade();
    void OnOpenCell(const std::string& product, EProductionCellType type);
    void OnTakeAll(const std::string& product);
    void OnUpgrade();
    // Runs as the answer to OnUpgrade, with the level that was asked for.
    void OnEnoughIngredients(int level);

    ui::OpenSignal<items::VideoOrDublonsExtendedValue> _cellPurchase;
    // Chosen anew by each Listen and not cleared by Unlisten; it can be empty, so late answers
    // test it.
    engine::Ref<ExtractorInstance> _instance;
    // Compared with the real clock, not with the ticks that measure production.
    double _nextRefresh = 0;
    // True only from a Listen that found an extractor until the next Unlisten.
    bool _isOpen = false;
};

}  // namespace stations
