#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}

namespace enemies {

// Where sharks bite into the deck.
class SharkBiteTarget final : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }

private:
    std::string _uid;
};

// A ship that keeps sharks on chains.
class Airship final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_sharkTargetUid, _sharkUid, _sharkLaunchers, _minSharkLaunchDelay, _maxSharkLaunchDelay,
           _minFirstSharkLaunchDelay, _maxFirstSharkLaunchDelay)
    const std::string& SharkTargetUid() const { return _sharkTargetUid; }
    const std::string& SharkUid() const { return _sharkUid; }
    engine::Transform* GetSharkLauncher() const;  // any of them; none without one
    float GetDelay() const;                       // seconds
    float GetFirstDelay() const;

    engine::Ref<SharkBiteTarget> CurrentTarget;

private:
    std::string _sharkTargetUid, _sharkUid = "AirshipEncounterShark";
    std::vector<engine::Ref<engine::Transform>> _sharkLaunchers;
    float _minSharkLaunchDelay = 0, _maxSharkLaunchDelay = 0;
    float _minFirstSharkLaunchDelay = 0, _maxFirstSharkLaunchDelay = 0;
    engine::Random* _random = nullptr;
};

}  // namespace enemies
