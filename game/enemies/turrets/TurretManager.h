#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace app {
struct InteractWithBuilding;
struct StatisticsHappened;
}  // namespace app
namespace building {
struct IUiBuildingComponent;
struct NewBuildValue;
}  // namespace building
namespace markers {
class SceneMarkerSystem;
}
namespace ui {
class WindowsController;
}
namespace world {
struct MapLocationDestroyed;
}

namespace enemies {

class TurretData;
class Turrets;
class UiTurretComponent;
struct ITurret;
struct Turret;
struct TurretSettings;
struct TurretValue;

struct TurretManagerNeeds {
    using FromContainer = void;
    TurretData& _data;
    Turrets& _turrets;
    TurretSettings& _settings;
    app::StatisticsHappened& _statisticsHappened;
    app::InteractWithBuilding& _interactWithBuilding;
    markers::SceneMarkerSystem& _markers;
    ui::WindowsController& _windows;
    world::MapLocationDestroyed& _mapLocationDestroyed;
};

// All turrets of the place: arms them, keeps how much is left in each, and opens the lock that loads one.
class TurretManager final : public engine::Implements<>, TurretManagerNeeds {
public:
    explicit TurretManager(TurretManagerNeeds needs);

    void InitializeTurret(UiTurretComponent& component, const building::NewBuildValue& piece);
    void OpenTurret(building::IUiBuildingComponent& building);

private:
    TurretValue& GetSaveValue(const building::NewBuildValue& piece, const Turret& turret);
    void Mark(UiTurretComponent& component, const Turret& turret);
    void OnStatistics(const std::string& key);
    ITurret* Find(const std::string& uid) const;

    std::vector<engine::Ref<ITurret>> _instances;
    std::string _current;  // the turret whose lock was opened last
};

}  // namespace enemies
