#pragma once
#include "engine/container/Container.h"
#include "game/stations/extractors/EProductionCellType.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct InteractWithBuilding;
}
namespace building {
class NewBuildData;
struct NewBuildValue;
}  // namespace building
namespace engine {
class Component;
class Later;
}  // namespace engine
namespace framework {
struct ITickService;
}
namespace items {
class ContainersProxy;
class PlayerBackpacksManager;
}  // namespace items
namespace ui {
struct AlertsShow;
}
namespace world {
struct DownToSurface;
struct MapLocationUnload;
}  // namespace world
namespace worldmap {
struct OpenStationInBuilding;
}

namespace stations {

class ExtractorData;
class ExtractorEfficiencyManager;
class ExtractorInstance;
class Extractors;
class StationManagerTransitions;
class UiExtractorComponent;
struct Extractor;
struct ExtractorProductValue;
struct ExtractorSettings;

struct ExtractorManagerNeeds {
    using FromContainer = void;
    Extractors& _extractors;
    ExtractorData& _data;
    ExtractorSettings& _settings;
    ExtractorEfficiencyManager& _efficiency;
    building::NewBuildData& _pieces;
    items::ContainersProxy& _containersProxy;
    items::PlayerBackpacksManager& _backpacks;
    ads::AnalyticsRaft& _analytics;
    framework::ITickService& _ticks;
    StationManagerTransitions& _transitions;
    ui::AlertsShow& _alertsShow;
    world::MapLocationUnload& _mapLocationUnload;
    world::DownToSurface& _downToSurface;
    app::InteractWithBuilding& _interactWithBuilding;
    worldmap::OpenStationInBuilding& _openStationInBuilding;
    engine::Later& _later;
};

// All extractors that are there. Each digs a load at the end of every period, also for the time when it wasn't there.
class ExtractorManager final : public engine::Implements<engine::ITickable>, ExtractorManagerNeeds {
public:
    explicit ExtractorManager(ExtractorManagerNeeds needs);
    ~ExtractorManager();

    // The sources of a new one are those that its preview counted; without any they are counted now.
    void InitializeExtractor(UiExtractorComponent& component, const building::NewBuildValue& piece);
    void InitializeExtractorInBuilding(const std::string& uid, const std::string& extractor,
                                       engine::Component& building);
    std::vector<ExtractorInstance*> GetAll() const;  // the oldest first

    void OpenByUid(const std::string& uid);
    ExtractorInstance* CurrentInstance() const { return _current.Get(); }  // whose window is open, or was last

    void UnlockCell(ExtractorInstance& instance, EProductionCellType type, const std::string& product);
    // For the current extractor.
    void Remove(const std::string& product, int amount);                                // the player took it
    void UpgradeCurrent();                                                              // takes its price
    std::string GetCurrentProductionTime(const std::string& product, int level) const;  // hours and minutes

    void Tick() override;

private:
    void Create(const std::string& uid, const Extractor& model, int instanceId, engine::Component& piece);
    ExtractorInstance* Find(const std::string& uid) const;
    void CatchUp(ExtractorInstance& instance);
    void Renew(const ExtractorInstance& instance, ExtractorProductValue& product) const;  // its period begins now
    void Begin(const ExtractorInstance& instance, ExtractorProductValue& product) const;  // it works, if it can
    float Period(const ExtractorInstance& instance, const ExtractorProductValue& product, int level) const;  // seconds
    void OnDisposed(const std::string& uid);
    void OnLocationUnload();

    std::vector<std::unique_ptr<ExtractorInstance>> _instances;
    engine::Ref<ExtractorInstance> _current;
};

}  // namespace stations
