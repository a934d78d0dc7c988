#pragma once
#include "engine/core/Life.h"
#include "game/gunfight/enemy/GunFightEnemyData.h"
#include "game/gunfight/enemy/GunFightEnemyParts.h"
#include "game/gunfight/player/IGunFightEnemyTarget.h"

#include <vector>

namespace gunfight {

class GunFightCoverPoint;
struct IGunFightEnemyControllerState;

// What belongs to one enemy; his states serve all.
struct GunFightEnemyModel {
    explicit GunFightEnemyModel(const GunFightEnemyValue& value)
        : DefaultValue(value), Health(value.MaxHealth), StateRepeatAmount(value.States.at(0).RepeatAmount) {}

    const GunFightEnemyValue& DefaultValue;
    engine::Vector3 Velocity;  // of a move, in metres a step
    float BodyHeight = 0;      // 0 stands, 1 ducks
    engine::Ref<GunFightCoverPoint> TargetPoint;
    std::vector<engine::Ref<GunFightCoverPoint>> AttackPoints;  // each is used once before any comes again
    float Timer = 0;                                            // seconds that he still waits or aims
    float Health;
    std::size_t StateNode = 0;  // the step that he is at
    int StateRepeatAmount;      // of it, still to come
    bool IsDead() const { return Health <= 0; }
};

// Leads one enemy through the steps of his loop.
class GunFightEnemyController final : public engine::Trackable {
public:
    static constexpr float StepsASecond = 30;  // in which moves are told

    using States = std::vector<IGunFightEnemyControllerState*>;
    GunFightEnemyController(const GunFightEnemyValue& value, GunFightEnemyComponent& view, IGunFightEnemyTarget& target,
                            const States& states);

    GunFightEnemyModel Model;
    GunFightEnemyComponent& View;
    IGunFightEnemyTarget& Target;
    bool IsAutoControl = false;  // somebody leads him by hand: his loop waits

    bool IsDisabled() const;
    void Tick(float seconds);
    void ReceiveDamage(float amount);
    void Activate();  // from the step that he is at
    void Disable();
    void SetNextState();
    void SetStateWithPreviousExit(EGunFightEnemyStateType type);
    void EnableOutline(bool on);

private:
    void SetState(EGunFightEnemyStateType type);
    const States _states;
    IGunFightEnemyControllerState* _current = nullptr;
};

}  // namespace gunfight
