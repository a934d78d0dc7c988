#pragma once
// Bandits without a state machine, as they were before. No template carries them.

#include "game/enemies/core/IndependentEnemyManagerWithMove.h"

namespace enemies {

struct IEnemyCustomWaypoints;

// Walks his round, and goes for a player who comes into the zone around him. When he loses him he waits, and looks
// farther and farther, before he walks on.
class DynamicBanditManager : public IndependentEnemyManagerWithMove {
public:
    void Init() override;

protected:
    void OnTargetDetect(creatures::IEnemyTarget& target) override;
    void OnPlayerDamage(engine::SceneObject* hit, float damage) override;
    void Update() override;
    virtual void ListenZone() { Listen(_zone, {}); }
    virtual void OnPointDetect(creatures::IEnemyTarget* target);  // his next point, if there is one
    virtual void OnWaitPlayerDetect();

    void Listen(float zone, engine::Vector3 from);  // zero: from where he is
    // True when the wait that ends then is over; until then his zone grows to so many times its size.
    bool IsOver(double end, float wait, float scale, engine::Vector3 from);
    double Now() const;  // seconds of real time

    float _waitTimeFromSettings = 0;
    bool _isWaitPlayer = false;
    double _timeWait = 0;

private:
    void OnZoneLost();
    void OnPointReached();

    float _zone = 0, _waitTimePointFromSettings = 0;
    bool _isZoneDetect = false, _isWaitPoint = false, _isAggressive = false, _isAlreadyGetFirstWaypoint = false;
    double _timeWaitPoint = 0, _timeAggressive = 0;
    IEnemyCustomWaypoints* _customWay = nullptr;
};

// Guards the place where he began.
class StaticBanditEnemyManager final : public DynamicBanditManager {
public:
    void Init() override;

private:
    void ListenZone() override;
    void OnPointDetect(creatures::IEnemyTarget*) override {}
    void OnWaitPlayerDetect() override;
    engine::Vector3 _startPoint;
};

}  // namespace enemies
