#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <map>

namespace gunfight {

struct GunFightEventSignal;
class GunFightPause;

// On the player's body: tells the triggers that he walks into. A volume meets each collider of the body, and counts
// once a visit.
class GunFightEventChecker final : public engine::Component, public engine::ITouch {
public:
    void Inject(GunFightEventSignal& events, GunFightPause& pause) { _events = &events, _pause = &pause; }

private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    GunFightEventSignal* _events = nullptr;
    GunFightPause* _pause = nullptr;
    std::map<int, int> _meetings;  // of each volume's object
};

}  // namespace gunfight
