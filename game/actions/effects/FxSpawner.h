#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>

namespace engine {
class Transform;
}

namespace actions {

// Short effects with their sound, by name: "Sand", "MonsterHit". None yet.
class FxSpawner final : public engine::Implements<> {
public:
    void Spawn(const std::string& /*name*/, engine::Vector3 /*position*/, engine::Quaternion /*rotation*/ = {}) {}
    void Spawn(const std::string& /*name*/, engine::Vector3 /*position*/, engine::Transform& /*parent*/) {}
    void Spawn(const std::string& /*name*/, engine::Transform& /*place*/) {}
    void SpawnGraphicFx(const std::string& /*name*/, engine::Vector3 /*position*/) {}  // without its sound
};

}  // namespace actions
