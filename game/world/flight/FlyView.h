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

// The root of the raft, which moves it. All its pieces, and who stands on them, are its children. It flies along its own
// x axis, before which gates hang; its bow, with the free view, is z.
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
    engine::Vector3 BeforeBow() const;  // there whoever comes aboard looks

    // Up and down.
    float DirectionY() const { return _directionY; }  // 1 climbs, -1 descends
    void Up();
    void Down() { _directionY = -1; }
    void StopDown();  // it has landed
    bool IsLanded() const { return _isLanded; }
    float MaxAltitude() const;  // where it arrives in the present place, unless the settings tell
    bool IsOnMaxAltitude() const { return Position().y >= MaxAltitude(); }
    void Arrive(engine::Vector3 position, float angle);

    // Forwards. It gathers way and loses it slowly.
    bool IsFlightEnable() const { return _isFlightEnable; }
    void SetFlightEnable(bool on);         // not while it is landed
    float NormalizeCurrentSpeedX() const;  // 0 to 1
    void StopFlight();                     // all of it, at once
    void Sink();                           // straight down, to the ground

    ERaftType ActiveRaft() const { return _isIsland ? ERaftType::Island : ERaftType::Balloon; }
    void SetIsland(bool on);                                               // the home raft, else the skiff
    engine::SceneObject* Satellites() const { return _satellites.Get(); }  // what the home raft tows, maybe none
    void AllowSatellites();                                                // they are there from now on

private:
    void Awake() override;
    void Update() override;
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
