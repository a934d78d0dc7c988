#include "game/enemies/encounters/Airship.h"

#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace enemies {

engine::Transform* Airship::GetSharkLauncher() const {
    const int count = static_cast<int>(_sharkLaunchers.size());
    return count ? _sharkLaunchers[static_cast<std::size_t>(_random->Int(0, count))].Get() : nullptr;
}
float Airship::GetDelay() const { return _random->Float(_minSharkLaunchDelay, _maxSharkLaunchDelay); }
float Airship::GetFirstDelay() const { return _random->Float(_minFirstSharkLaunchDelay, _maxFirstSharkLaunchDelay); }

}  // namespace enemies

COMPONENT(enemies::SharkBiteTarget)
COMPONENT(enemies::Airship)
