#pragma once
#include "engine/scene/Component.h"
#include "game/world/places/ERaftType.h"

namespace actions {
class MovementControllerSettings;
}
namespace money {
struct ISubscriptionState;
}
namespace ui {
struct ApplicationQuit;
}

namespace world {

// On the root of the raft, which it moves. All pieces, and whoever stands on them, are its children. The raft flies
// along its own x axis, where the gates hang; its bow, with the free view, points along z.
class FlyView final : public engine::Component {
public:
    void Inject(actions::MovementControllerSettings& settings, money::ISubscriptionState* subscription,
                ui::ApplicationQuit* quit);
    FIELDS(_satellites)

    engine::Vector3 Position() const;
    void SetPosition(engine::Vector3 position);
    float Angle() const { return _angle; }  // degrees: 0 heads along x, 90 against z
    void SetAngle(float degrees);
    engine::Vector3 Ahead() const;
    engine::Vector3 BeforeBow() const;  // the player looks there when he comes aboard

    // Up and down.
    float DirectionY() const { return _directionY; }  // 1 climbs, -1 descends
    void Up();
    void Down() { _directionY = -1; }
    void StopDown();  // the raft has landed
    bool IsLanded() const { return _isLanded; }
    float MaxAltitude() const;  // without fire: the settings', or where it arrived in this place if that is higher
    bool IsOnMaxAltitude() const { return Position().y >= MaxAltitude(); }
    void Arrive(engine::Vector3 position, float angle);

    // Forwards. It gathers way and loses it slowly.
    bool IsFlightEnable() const { return _isFlightEnable; }
    bool IsSlowing() const { return _acceleration < 0; }
    void SetFlightEnable(bool on);         // not while it is landed
    float NormalizeCurrentSpeedX() const;  // 0 to 1
    void StopFlight();                     // it hangs or stands still at once
    void Sink();                           // straight down, to the ground

    ERaftType ActiveRaft() const { return _isIsland ? ERaftType::Island : ERaftType::Balloon; }
    void SetIsland(bool on);                                               // the home raft, else the skiff
    engine::SceneObject* Satellites() const { return _satellites.Get(); }  // what the home raft tows, maybe none
    void AllowSatellites();                                                // they are there from now on

private:
    void Awake() override;
    void Update() override;
    void OnDisable() override;
    void OnQuit() override;
    void Accelerate(float seconds);
    void ShowSatellites();
    float Speed() const;

    actions::MovementControllerSettings* _settings = nullptr;
    money::ISubscriptionState* _subscription = nullptr;
    ui::ApplicationQuit* _quit = nullptr;
    engine::Ref<engine::SceneObject> _satellites;
    float _arrivedAt = 0;  // height
    float _angle = 0, _directionY = 0, _currentSpeedX = 0, _acceleration = 0;
    bool _isFlightEnable = false, _isLanded = false, _isIsland = false;
    bool _hasSatellites = false;
};

}  // namespace world
