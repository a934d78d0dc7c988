#include "game/stations/burner/BurnerStationView.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/stations/burner/BurnerWork.h"
#include "game/world/flight/FlyManager.h"

namespace stations {

void BurnerStationView::Start() { world::FlyManager::IsFlyObservable->Watch(this, &BurnerStationView::OnFly); }
void BurnerStationView::OnFly(bool flies) {
    constexpr float Seconds = 2;
    if (_flame) _flame->SetActive(flies);
    if (_handle)
        GetWorld().Get<engine::Tweens>().TurnLocal(_handle->GetTransform(),
                                                   engine::Quaternion::Euler({0, 90, flies ? _angle : 0}), Seconds);
}

void BurnerAudio::Start() {
    auto* sound = Get<engine::AudioSource>();
    if (!_work || !sound) return;
    _work->IsBurning().Watch(this, [sound](bool burns) {
        if (!burns)
            sound->Stop();
        else if (!sound->IsPlaying())
            sound->Play();
    });
}

}  // namespace stations

COMPONENT(stations::BurnerStationView)
COMPONENT(stations::BurnerAudio)
