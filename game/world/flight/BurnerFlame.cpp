#include "game/world/flight/BurnerFlame.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/world/flight/FlyManager.h"

namespace world {
namespace {

constexpr float AtRest = 0.55f, Carrying = 1, TakingOff = 2.2f;

}  // namespace

void BurnerFlame::Start() {
    if (!_flyManager || !_flame) return;
    FlyManager::IsFlyObservable->Watch(this, [this](bool flies) { Burn(flies ? Carrying : AtRest); });
    _flyManager->Listen({this, &BurnerFlame::Flare}, {});
}
void BurnerFlame::Flare() {
    Burn(TakingOff);
    if (_roar) _roar->Play();
    GetWorld().Get<engine::Later>().In(this, 3, [this] { Burn(FlyManager::IsFly() ? Carrying : AtRest); });
}
void BurnerFlame::Burn(float size) {
    _change.Kill();
    _change = GetWorld().Get<engine::Tweens>().Scale(*_flame, size, 0.4f);
    if (auto* hiss = Get<engine::AudioSource>()) hiss->SetVolume(0.2f + 0.4f * std::min(size, 1.f));
}

}  // namespace world

COMPONENT(world::BurnerFlame)
