#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

#include <optional>
#include <string>

namespace actions {
class ManAttacher;
class Movement;
}  // namespace actions
namespace ads {
class AnalyticsRaft;
}
namespace app {
class BootstrapSceneState;
struct InteractWithBuilding;
struct PlayerLookAt;
struct StatisticsAdd;
}  // namespace app
namespace building {
struct IUiBuildingComponent;
}
namespace engine {
class Physics;
class SceneObject;
}  // namespace engine

namespace world {

class PlayerPositionOnRaft;
struct ILocationInteractionsProxy;

namespace recall {
struct Use;
}
class FlyView;
class LocationRootSwitchService;
struct PlayerPlacedOnLocation;
struct RecallData;
class RecallGate;
class RecallPoint;
class RecallSaver;
struct UpToRaft;

struct RecallManagerNeeds {
    using FromContainer = void;
    engine::Container& _container;
    engine::Physics& _physics;
    actions::Movement& _player;
    actions::ManAttacher& _manAttacher;
    FlyView& _raft;
    LocationRootSwitchService& _roots;
    RecallSaver& _saver;
    RecallGate& _gate;
    app::BootstrapSceneState& _saved;
    PlayerPositionOnRaft& _onRaft;
    ads::AnalyticsRaft& _analytics;
    ILocationInteractionsProxy& _interactions;
    app::InteractWithBuilding& _interactWithBuilding;
    app::StatisticsAdd& _statisticsAdd;
    PlayerPlacedOnLocation& _playerPlacedOnLocation;
    recall::Use& _useRecall;
    UpToRaft& _upToRaft;
    app::PlayerLookAt& _lookAt;
};

// The portal between the raft and the ground below it.
class RecallManager final : public engine::Implements<>, RecallManagerNeeds {
public:
    static inline engine::Global<bool> OnSurface{false, engine::Renew::WithScene};  // he stands on the ground

    explicit RecallManager(RecallManagerNeeds needs);
    void CreateRecallPoint(engine::SceneObject& locationRoot);
    void DestroyRecallPoint();
    bool ToSurface();             // false where a place has no portal
    void ReturnToRaft();          // not through the portal
    void MoveToRecall();          // to the portal, on the ground
    bool TrySummonRecallPoint();  // the portal comes to him; false where there is no ground for it
    void SendEnterStatistics(const std::string& location);

private:
    std::optional<engine::Vector3> GroundBelow(engine::Vector3 position) const;  // where he would stand
    std::optional<engine::Vector3> StepsFrom(engine::Vector3 portal, float heading, float slope = 0.6f) const;
    void Create(engine::SceneObject& parent, const RecallData& where);
    void ShowView(engine::SceneObject& place);  // turns him to the place's view, if it has one
    void OnInteract(building::IUiBuildingComponent& building);
    void GoUp();

    engine::Ref<engine::SceneObject> _root;  // of the place
    engine::Ref<RecallPoint> _portal;
};

}  // namespace world
