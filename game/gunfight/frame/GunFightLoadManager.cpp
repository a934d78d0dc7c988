#include "game/gunfight/frame/GunFightLoadManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/gunfight/frame/LevelSignals.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/world/places/MapLocationCreator.h"

namespace gunfight {

GunFightLoadManager::GunFightLoadManager(GunFightLevelLoad& load, GunFightLevelDestroy& destroy,
                                         world::MapLocationCreator& creator, engine::Scenes& scenes,
                                         ads::AnalyticsRaft& analytics)
    : _creator(creator), _analytics(analytics) {
    load.Listen(this, &GunFightLoadManager::LoadLevel);
    destroy.Listen(this, &GunFightLoadManager::OnDestroy);
    // The level's own services ask for all this as soon as they are made.
    scenes.Loaded.Listen(this, [this](engine::Scene& scene, engine::LoadMode) {
        if (!scene.Name().starts_with(GUNFIGHT_SCENES_NAME)) return;
        isGunFight = true;
        currentLocation = scene.Name();
        currentLocationRoot = engine::Ref<engine::SceneObject>(scene.Roots().front());
        _analytics.StartGunFightLevel(scene.Name());
    });
}

void GunFightLoadManager::LoadLevel(const std::string& uid) { _creator.Create(uid, {}, false); }

void GunFightLoadManager::OnDestroy() {
    if (!isGunFight) return;
    isGunFight = false;
    _creator.Destroy(currentLocation, {});
}

}  // namespace gunfight

SERVICE(gunfight::GunFightLoadManager)
