#include "game/world/objects/BarrelExploding.h"

#include "engine/audio/AudioSource.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/creatures/components/FightPause.h"

#include <algorithm>

namespace world {

void BarrelExplodingSound::Play(const std::shared_ptr<engine::AudioClip>& clip, bool loop) {
    if (!clip || !_audioSource) return;
    _audioSource->SetClip(clip);
    _audioSource->SetLoop(loop);
    _audioSource->Play();
}
void BarrelExplodingSound::StopSound() {
    if (_audioSource) _audioSource->Stop();
}

void BarrelExploding::Hit() {
    if (_sound) _sound->PlayHit();
    if (++_currentHits >= _explosionHitCount) return Explode();
    if (_currentHits == 1) TriggerFire();
}
void BarrelExploding::Burn(float seconds) {
    if (_fireParticle) _fireParticle->Play();
    if (_sound) _sound->PlayBurn();
    _fuse = seconds;
}
void BarrelExploding::OnEnable() {
    if (_fuse <= 0) return;
    _fuse = _explosionDelay;
    GetWorld().Get<engine::Later>().In(this, 0, [this] { Burn(_fuse); });  // its flame and sound wake after it
}
void BarrelExploding::Update() {
    if (_fuse <= 0 || _pause->Rests()) return;
    _fuse -= GetWorld().GetClock().Delta();
    if (_fuse <= 0) Explode();
}

// Flash and bang outlive the barrel.
void BarrelExploding::Explode() {
    if (Object().Dying()) return;
    if (_fireParticle) _fireParticle->Stop();
    if (_explosionParticle) {
        engine::SceneObject& flash = _explosionParticle->Object();
        flash.GetTransform().SetParent(GetTransform().Parent());
        flash.SetActive(true);
        _explosionParticle->Play();
        float longest = 0;
        for (const auto* each : flash.GetAllBelow<engine::Particles>())
            longest = std::max(longest, each->StartLifetime());
        flash.Destroy(longest + 1);
        if (_sound) {
            _sound->GetTransform().SetParent(&flash.GetTransform());
            _sound->StopSound();
            _sound->PlayExplode();
        }
    }
    OnExploded.Fire(*this);
    Object().Destroy();
}

}  // namespace world

COMPONENT(world::BarrelExplodingSound)
COMPONENT(world::BarrelExploding)
