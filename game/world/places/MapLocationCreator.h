#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace world {

// Brings scenes by name and lets them go, behind the loading screen.
class MapLocationCreator final : public engine::Implements<> {
public:
    using Created =
        engine::Callback<std::string /*scene*/, const std::vector<engine::SceneObject*>& /*its top objects*/>;
    void Create(const std::string& /*uid*/, Created, bool /*additive*/) {}
    void Destroy(const std::string& /*uid*/, engine::Callback<> /*gone*/) {}
};

}  // namespace world
