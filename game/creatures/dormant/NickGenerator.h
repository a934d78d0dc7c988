#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace engine {
class Random;
class Resources;
}  // namespace engine

namespace creatures {

// Names for those who have none.
class NickGenerator final : public engine::Implements<engine::IInitializable> {
public:
    NickGenerator(engine::Resources& resources, engine::Random& random) : _resources(resources), _random(random) {}
    void Initialize() override;
    std::string GetRandomName();

private:
    engine::Resources& _resources;
    engine::Random& _random;
    std::vector<std::string> _nicks;
};

}  // namespace creatures
