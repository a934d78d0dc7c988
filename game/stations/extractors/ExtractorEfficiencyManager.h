#pragma once
#include "engine/core/Maths.h"
#include "game/stations/extractors/ExtractorEfficiencyView.h"
#include "game/ui/windows/Hud.h"

#include <map>
#include <string>

namespace engine {
class Clock;
class Physics;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace markers {
class MarkerBehaviorSettings;
}
namespace player {
class UIHudStatusBar;
}
namespace worldmap {
class MapManager;
}

namespace stations {

class Extractors;
struct Extractor;
struct ExtractorSettings;

struct ExtractorEfficiencyManagerNeeds {
    using FromContainer = void;
    Extractors& _extractors;
    ExtractorSettings& _settings;
    items::Items& _items;
    markers::MarkerBehaviorSettings& _markers;
    worldmap::MapManager& _map;
    framework::LocalizationManager& _localization;
    player::UIHudStatusBar* _statusBar;
    engine::Physics& _physics;
    engine::Clock& _clock;
};

// Counts what an extractor would find at a place, and shows it while one is placed. The counts stay until HideAll.
class ExtractorEfficiencyManager final
    : public engine::Extends<ui::PanelManager<ExtractorEfficiencyView>, ui::IHud, engine::ITickable>,
      ExtractorEfficiencyManagerNeeds {
public:
    ExtractorEfficiencyManager(ExtractorEfficiencyView* view, ExtractorEfficiencyManagerNeeds needs)
        : Extends(view), ExtractorEfficiencyManagerNeeds(needs) {}
    std::string Uid() const override { return "ExtractorEficiency"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}

    void ShowAll();
    void Initialize(const std::string& extractor);  // the kind that is placed
    void Update(engine::Vector3 position);          // counts there; the panel goes when nobody asks any more
    void HideAll();

    void ForceInitialize(const std::string& extractor, engine::Vector3 position);  // counts, shows nothing
    bool HasResources() const;
    int ResourcesAmount(const std::string& product) const;
    void Tick() override;

private:
    const Extractor* Choose(const std::string& extractor);

    const Extractor* _current = nullptr;
    std::map<std::string, int> _resourcesAmounts;
    bool _isViewInitialized = false;
    double _shownUntil = 0;
};

}  // namespace stations
