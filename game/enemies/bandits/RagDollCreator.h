#pragma once
#include "engine/container/Requests.h"
#include "engine/scene/Component.h"
#include "game/enemies/core/IndependentEnemyPart.h"

#include <string>

namespace actions {
class Movement;
}
namespace app {
struct ExtraSettings;
}
namespace creatures {
struct EnemyModel;
}
namespace engine {
class Random;
}

namespace enemies {

struct HitIndependentEnemyPart;

struct RagDollNeeds {
    using FromContainer = void;
    engine::Container& _container;
    HitIndependentEnemyPart& _hitIndependentEnemyPart;
    engine::Lazy<actions::Movement> _movement;
    app::ExtraSettings& _extraSettings;
    engine::Random& _random;
};

// What is left of a bandit: a body that falls as the last blow pushed it, dressed like him, with his weapon in its
// hand, his last cry and his loot. It waits, hidden, from the beginning.
class RagDollCreator final : public engine::Component {
public:
    void Inject(RagDollNeeds needs);
    FIELDS(_ragDoll, _pushBackForPeople)
    void Create();
    // Puts the fallen body in place of the living one.
    void Show(const creatures::EnemyModel& model, const std::string& weapon, float lastDamage);

private:
    void Push(float lastDamage);
    engine::Vector3 GetImpulse(float strength) const;

    engine::Ref<engine::SceneObject> _ragDoll;  // the template
    bool _pushBackForPeople = true;             // the last blow throws it back, else aside
    std::shared_ptr<RagDollNeeds> _needs;
    EnemyPartType _hitPlace = EnemyPartType::NotDefined;  // the part that was hit last, on any enemy
    engine::Ref<engine::SceneObject> _rgd;
};

}  // namespace enemies
