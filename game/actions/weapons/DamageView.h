#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace creatures {
struct EnemyModel;
}
namespace engine {
class AudioClip;
}

namespace actions {

struct IDamageView {
    virtual ~IDamageView() = default;
    virtual engine::Transform* ViewDamage() const = 0;  // where its marker stands
};

// A body that can be hurt: it sounds, and once dead it is marked when it holds something. Silent yet, and unmarked.
class DamageView : public engine::Component, public IDamageView {
public:
    FIELDS(_marker, _getDamageSound, _dieSounds)
    engine::Transform* ViewDamage() const override { return _marker.Get(); }
    virtual void OnDamage() {}               // it lives on
    virtual void CreateMarkerForPickUp() {}  // a tap on it opens what it holds
    virtual void OnPickup() {}
    void CreateWink() {}
    void PlayRandom(const std::vector<std::shared_ptr<engine::AudioClip>>& /*clips*/) {}
    void SetModel(const creatures::EnemyModel& model) { _model = &model; }

protected:
    engine::Ref<engine::Transform> _marker;
    std::shared_ptr<engine::AudioClip> _getDamageSound;
    std::vector<std::shared_ptr<engine::AudioClip>> _dieSounds;
    const creatures::EnemyModel* _model = nullptr;
};

}  // namespace actions
