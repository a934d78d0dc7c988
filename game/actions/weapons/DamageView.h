#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace app {
struct OnPickupDropContainer;
}
namespace creatures {
struct EnemyModel;
}
namespace engine {
class AudioClip;
class Random;
}  // namespace engine
namespace markers {
class SceneMarkerSystem;
}

namespace actions {

struct IDamageView {
    virtual ~IDamageView() = default;
    virtual engine::Transform* ViewDamage() const = 0;  // where its marker stands
};

// A body that can be hurt: it sounds, and once dead it is marked when it holds something.
class DamageView : public engine::Component, public IDamageView {
public:
    void Inject(app::OnPickupDropContainer* onPickup, markers::SceneMarkerSystem* markers, engine::Random& random) {
        _onPickupDropContainer = onPickup, _sceneMarkerSystem = markers, _random = &random;
    }
    FIELDS(_marker, _getDamageSound, _dieSounds)
    engine::Transform* ViewDamage() const override { return _marker.Get(); }
    virtual void OnDamage();               // it lives on
    virtual void CreateMarkerForPickUp();  // a tap on it opens what it holds
    virtual void OnPickup() {}
    void CreateWink();
    void PlayRandom(const std::vector<std::shared_ptr<engine::AudioClip>>& clips);
    void SetModel(const creatures::EnemyModel& model) { _model = &model; }

protected:
    void PlaySound(const std::shared_ptr<engine::AudioClip>& clip);
    void PickUp();

    engine::Ref<engine::Transform> _marker;
    std::shared_ptr<engine::AudioClip> _getDamageSound;
    std::vector<std::shared_ptr<engine::AudioClip>> _dieSounds;
    const creatures::EnemyModel* _model = nullptr;
    app::OnPickupDropContainer* _onPickupDropContainer = nullptr;
    markers::SceneMarkerSystem* _sceneMarkerSystem = nullptr;
    engine::Random* _random = nullptr;
};

}  // namespace actions
