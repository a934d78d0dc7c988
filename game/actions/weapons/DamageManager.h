#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace actions {

ENUM(EDamageSource, Weapon, Environment)  // the player's, or a barrel, a turret

struct DamageValue {
    EDamageSource SourceType = EDamageSource::Weapon;
    std::string Source;  // the weapon's uid, "hand", or what else did it
    float Value = 0;
};

// All damage that isn't done by enemies goes through here. Nothing can be hurt yet.
class DamageManager final : public engine::Implements<> {
public:
    // False when nothing took it. The source is told for the environment; a weapon is the one in hand.
    bool DoDamage(engine::SceneObject& /*target*/, float /*damage*/, EDamageSource, const std::string& /*source*/ = {},
                  bool /*showNumbers*/ = false) {
        return false;
    }
    void AddDamage(engine::SceneObject& /*target*/, float /*damage*/, EDamageSource, const std::string& /*source*/) {
    }  // only notes it
    const DamageValue* GetLastDamageFor(int /*objectId*/) const { return nullptr; }
};

}  // namespace actions
