#pragma once
#include "engine/container/Requests.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace actions {
class Movement;
}
namespace engine {
class Physics;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace worldmap {

class BaseBuildingsData;
class BaseBuildingsEnterPlacesChecker;
class BaseBuildingsSaver;
class BaseBuildingsUpgradeAnimationManager;
class StationsInBuildingsManager;
struct AddLevelBaseBuilding;
struct IBaseBuildingsHandler;
struct NeedRefreshBaseBuildingsState;
struct NeedRefreshEnterPlace;
struct RestoreBaseBuilding;

struct BaseBuildingsManagerNeeds {
    using FromContainer = void;
    BaseBuildingsSaver& _saver;
    BaseBuildingsData& _data;
    BaseBuildingsEnterPlacesChecker& _checker;
    BaseBuildingsUpgradeAnimationManager& _shows;
    StationsInBuildingsManager& _stations;
    world::ILocationInteractionsProxy& _interactions;
    engine::All<IBaseBuildingsHandler> _handlers;
    NeedRefreshBaseBuildingsState& _needRefresh;
    NeedRefreshEnterPlace& _needRefreshEnterPlace;
    AddLevelBaseBuilding& _addLevel;
    RestoreBaseBuilding& _restore;
    engine::Physics& _physics;
    engine::Lazy<actions::Movement> _player;
};

class BaseBuildingsManager final : public engine::Implements<IBaseBuildingsManager>, BaseBuildingsManagerNeeds {
public:
    explicit BaseBuildingsManager(BaseBuildingsManagerNeeds needs);
    const ComponentList& Components() const override;
    engine::Handle ListenBaseBuildingComponents(engine::Callback<const ComponentList&> call) override;
    void Init(engine::SceneObject& root, const std::string& location) override;
    void OpenBuilding(const std::string& uid, BaseBuildingEnterPlaceState state) override;
    int GetBuildingLevel(const std::string& uid) const override;
    std::map<std::string, int> GetAllBuildingLevels() const override;
    bool IsRemoved(const std::string& uid) const override;

private:
    void RefreshAll();
    void Refresh(const std::string& uid, bool isOtherLevel);
    void AddLevel(const std::string& uid);
    void LetOut(const std::string& uid);                    // it may have risen around the player
    void ShowOnMap(const BaseBuildingComponent& building);  // what is removed waits there for its return

    std::map<std::string, ComponentList> _components;  // by location
    engine::Signal<const ComponentList&> _onAppear;
};

}  // namespace worldmap
