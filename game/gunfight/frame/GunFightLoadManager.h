#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/scene/SceneObject.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Scenes;
}
namespace world {
class MapLocationCreator;
}

namespace gunfight {

struct GunFightLevelDestroy;
struct GunFightLevelLoad;

// Brings a level in place of the present scene, and knows which one is there. Each other scene makes it forget.
class GunFightLoadManager final : public engine::Implements<> {
public:
    GunFightLoadManager(GunFightLevelLoad& load, GunFightLevelDestroy& destroy, world::MapLocationCreator& creator,
                        engine::Scenes& scenes, ads::AnalyticsRaft& analytics);

    static bool IsGunFight() { return isGunFight; }
    static const std::string& CurrentLocation() { return currentLocation; }
    static engine::SceneObject& CurrentLocationRoot() { return **currentLocationRoot; }  // above all of the level

private:
    void LoadLevel(const std::string& uid);
    void OnDestroy();

    template <class T>
    using OfScene = engine::Global<T>;
    static inline OfScene<bool> isGunFight{false, engine::Renew::WithScene};
    static inline OfScene<std::string> currentLocation{{}, engine::Renew::WithScene};
    static inline OfScene<engine::Ref<engine::SceneObject>> currentLocationRoot{{}, engine::Renew::WithScene};

    world::MapLocationCreator& _creator;
    ads::AnalyticsRaft& _analytics;
};

}  // namespace gunfight
