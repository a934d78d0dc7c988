/*
 * Keeps the level's enemies and finds them by plain search through the list. The service owns the
 * controllers, so the pointers that it hands out die with Clear or the next Init.
 */
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"

namespace gunfight {

// Defined here because the header only declares GunFightEnemyController, and unique_ptr needs the
// whole type to delete it.
GunFightEnemyControllerService::~GunFightEnemyControllerService() = default;

GunFightEnemyController* GunFightEnemyControllerService::GetByModelUid(const std::string& uid) const {
    // If several enemies share a model, the first in the list is returned.
    for (auto& each : _controllers)
        if (each->Model.DefaultValue.Uid == uid) return each.get();
    engine::LogError("[GunFightEnemyControllerService] cannot find controller for model with uid [" + uid + "]");
    return nullptr;
}
GunFightEnemyController* GunFightEnemyControllerService::GetByViewName(const std::string& name) const {
    for (auto& each : _controllers)
        if (each->View.Name() == name) return each.get();
    engine::LogError("[GunFightEnemyControllerService] cannot find controller for view with name [" + name + "]");
    return nullptr;
}
std::vector<GunFightEnemyController*> GunFightEnemyControllerService::GetByTriggerUid(
    std::string GunFightEnemyComponent::*which, const std::string& uid) const {
    std::vector<GunFightEnemyController*> found;
    // The pointer to member lets one search serve each of the trigger fields. No match is an
    // ordinary, empty result and isn't logged.
    for (auto& each : _controllers)
        if (each->View.*which == uid) found.push_back(each.get());
    return found;
}

}  // namespace gunfight

SERVICE(gunfight::GunFightEnemyControllerService)
