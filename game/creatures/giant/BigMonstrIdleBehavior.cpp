#include "game/creatures/giant/BigMonstrIdleBehavior.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace creatures {

void BigMonstrIdleBehavior::OnEnable() { GetWorld().Get<engine::Routines>().Start(this, Live()); }

engine::Routine BigMonstrIdleBehavior::Live() {
    while (true) {
        co_await engine::Seconds(_roarInterval);
        if (_random->Share() <= _roarChance) co_await Roar();
    }
}
engine::Routine BigMonstrIdleBehavior::Roar() {
    constexpr float soundTravels = 0.5f;
    _animator->Fire("Roar");
    co_await engine::Until([this] { return _animator->State().Is("Roar"); });
    if (_voice) _voice->Play();
    if (_rattle) _rattle->Play(soundTravels);
    co_await engine::Until([this] { return _animator->State().Is("Idle"); });
    co_await engine::Seconds(_roarCooldown);
}

}  // namespace creatures

COMPONENT(creatures::BigMonstrIdleBehavior)
