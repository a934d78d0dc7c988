#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"
#include "engine/time/Value.h"

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Clock;
}

namespace world {

class FlyView;

// Whether the raft flies. Others change that by SetIsFly; within a second the raft climbs, or sinks to land.
class FlyManager final : public engine::Implements<engine::ITickable, engine::ILateTickable> {
public:
    static bool IsFly() { return **IsFlyObservable; }
    static void SetIsFly(bool fly) { IsFlyObservable = fly; }
    static inline engine::Global<engine::Value<bool>> IsFlyObservable{false, engine::Renew::WithScene};
    static inline engine::Global<bool> IsLandingOrTakeOff{false, engine::Renew::WithScene};
    static inline engine::Global<bool> IsOnSand{false, engine::Renew::WithScene};     // landed
    static inline engine::Global<bool> StopLanding{false, engine::Renew::WithScene};  // the raft touches the ground

    // The burner tells these.
    static inline engine::Global<bool> IsFuelEnd{false, engine::Renew::WithScene};
    static inline engine::Global<int> FlyTime{0, engine::Renew::WithScene};  // seconds

    // The raft, as this frame found it.
    static inline engine::Global<engine::Vector3> Position{{}, engine::Renew::WithScene};
    static inline engine::Global<engine::Vector3> Forward{engine::Vector3::Forward(), engine::Renew::WithScene};
    static inline engine::Global<float> Angle{0, engine::Renew::WithScene};

    FlyManager(FlyView& raft, app::StatisticsAdd& statisticsAdd, engine::Clock& clock)
        : _raft(raft), _statisticsAdd(statisticsAdd), _clock(clock) {}
    void Tick() override;
    void LateTick() override;  // before it sinks any deeper

    // Unlisten drops both callbacks of an owner.
    void Listen(engine::Callback<> onFlyUp, engine::Callback<> onLanding) {
        _flyUp.Listen(std::move(onFlyUp));
        _landing.Listen(std::move(onLanding));
    }
    void Unlisten(const engine::Trackable* owner) { _flyUp.Unlisten(owner), _landing.Unlisten(owner); }

    void SetStartPosition(engine::Vector3 position, float angle);
    void StopFlight();    // the raft hangs where it is, and has to take off again
    void StopAtBorder();  // also turns it to the middle of the place; if it flew low, it comes down

private:
    void TellPose() const;
    void Land();
    void CheckFly();

    FlyView& _raft;
    app::StatisticsAdd& _statisticsAdd;
    engine::Clock& _clock;
    engine::Signal<> _flyUp, _landing;
    double _timer = 0;  // of the next look
    bool _isNowFly = false;
};

}  // namespace world
