#pragma once
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/components/IPause.h"

#include <memory>
#include <string>

namespace engine {
class SceneObject;
}
namespace world {
class LocationInteractionObject;
}

namespace creatures {

// What runs one creature's body, whichever that is.
struct IEnemyController : virtual IPause, virtual IDamage, virtual IDestroy {};

// A creature, for all who hurt it, look at it or count it.
struct IEnemyManager {
    virtual ~IEnemyManager() = default;
    virtual std::string GetUid() const = 0;          // of this very one
    virtual std::string GetTruncateUid() const = 0;  // of its kind
    virtual EnemyModel* GetModel() const = 0;
    virtual engine::SceneObject* GetObject() const = 0;  // its body, which may be gone
    virtual world::LocationInteractionObject* GetLocationInteractionObject() const { return nullptr; }
    virtual void SetPause(bool /*isPause*/) {}
    virtual void Initialiaze(engine::SceneObject& /*body*/, std::shared_ptr<EnemyModel> /*model*/) {}
    virtual void StartEnemy() {}
    virtual void DoDamage(float damage) = 0;
    virtual bool IsAggressiveNow() const { return false; }  // it hunts the player
    virtual void SetAggressiveNow(bool /*value*/) {}
    virtual void Destroy() {}
};

}  // namespace creatures
