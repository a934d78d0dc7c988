#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Container;
}
namespace framework {
class LocalizationManager;
}
namespace stations {
class StationLevelBarView;
class StationRecipeView;
}  // namespace stations
namespace world {
class GlobalMapLocationsData;
class LocationZones;
struct LocationModel;
}  // namespace world

namespace worldmap {

struct IBaseBuildingsManager;
struct LocationSelectNow;

// A bar for each level of the tower, below it the places that one sees from there.
class UpgradeWatchtowerLocationListPanel final : public ui::AbstractPanel {
public:
    using Places = std::vector<const world::LocationModel*>;

    void Inject(engine::Container& container, framework::LocalizationManager& localization) {
        _di = &container, _localization = &localization;
    }
    FIELDS_AFTER(ui::AbstractPanel, _levelBarPrefab, _recipesContainer)
    void Set(int towerLevel, const std::vector<Places>& levels);  // level 1 first
    void Listen(engine::Callback<const std::string&> onSelect, engine::Callback<> onUpgrade);
    void Select(const std::string& location);  // an empty one: none

private:
    engine::Ref<stations::StationLevelBarView> _levelBarPrefab;
    engine::Ref<engine::SceneObject> _recipesContainer;
    engine::Container* _di = nullptr;
    framework::LocalizationManager* _localization = nullptr;
    std::vector<engine::Ref<stations::StationLevelBarView>> _levelBars;
    std::vector<engine::Ref<stations::StationRecipeView>> _locations;  // that are open
};

struct UpgradeWatchtowerLocationListManagerNeeds {
    using FromContainer = void;
    IBaseBuildingsManager& _buildings;
    world::GlobalMapLocationsData& _locationsData;
    world::LocationZones& _zones;
    LocationSelectNow& _locationSelectNow;
};

// The higher the tower, the further one sees: a zone a level. The next level's bar leads back to what it costs.
class UpgradeWatchtowerLocationListManager final
    : public engine::Extends<ui::PanelManager<UpgradeWatchtowerLocationListPanel>>,
      UpgradeWatchtowerLocationListManagerNeeds {
public:
    UpgradeWatchtowerLocationListManager(UpgradeWatchtowerLocationListPanel* view,
                                         UpgradeWatchtowerLocationListManagerNeeds needs)
        : Extends(view), UpgradeWatchtowerLocationListManagerNeeds(needs) {}
    std::string Uid() const override { return "UpgradeWatchtowerLocationsList"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

private:
    void Select(const std::string& location);
    std::string _selected;
};

}  // namespace worldmap
