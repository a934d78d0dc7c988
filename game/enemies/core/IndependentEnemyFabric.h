#pragma once
#include "engine/container/Requests.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"

namespace app {
class ResourceManager;
}
namespace creatures {
struct IEnemyModels;
}
namespace engine {
class Physics;
}
namespace player {
class ExperienceManager;
}
namespace ui {
struct Pause;
}

namespace enemies {

class IndependentEnemyCollector;

struct IndependentEnemyFabricNeeds {
    using FromContainer = void;
    IndependentEnemyCollector& _collector;
    engine::Container& _container;
    creatures::IEnemyModels& _enemyModels;
    player::ExperienceManager& _experienceManager;
    app::ResourceManager& _resources;
    engine::Physics& _physics;
    ui::Pause& _pause;
};

class IndependentEnemyFabric final : public engine::Implements<IIndependentEnemyFabric>, IndependentEnemyFabricNeeds {
public:
    explicit IndependentEnemyFabric(IndependentEnemyFabricNeeds needs);
    engine::SceneObject* Create(const std::string& uid) override { return Create(uid, {}, true); }
    engine::SceneObject* Create(const std::string& uid, engine::Vector3 position, bool downPosition) override;
    engine::SceneObject* Create(const std::string& uid, engine::Vector3 position, engine::Vector3 eulerRotation,
                                bool downPosition) override;
    engine::SceneObject* Create(const std::string& uid, const std::string& templateName, engine::Vector3 position,
                                bool downPosition) override;
    std::shared_ptr<creatures::EnemyModel> GetEnemyModel(const std::string& uid) const override;

    static engine::Vector3 DownPosition(const engine::Physics& physics, engine::Vector3 position);

private:
    bool _pauseNow = false;
};

}  // namespace enemies
