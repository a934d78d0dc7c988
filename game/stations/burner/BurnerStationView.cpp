#include "game/stations/burner/BurnerStationView.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/stations/burner/BurnerWork.h"

namespace stations {

void BurnerStationView::Start() {
    if (_work) _work->IsBurning().Watch(this, &BurnerStationView::OnBurn);
}
void BurnerStationView::OnBurn(bool burns) {
    _flame->SetActive(burns);
    _handle->GetTransform().SetLocalRotation(engine::Quaternion::Euler({0, 90, burns ? _angle : 0}));
}

void BurnerAudio::Start() {
    if (!_work) return;
    _work->IsBurning().Watch(this, [this](bool burns) {
        auto& sound = Object().GetOrAdd<engine::AudioSource>();
        if (burns && !sound.IsPlaying()) sound.Play();
        if (!burns) sound.Stop();
    });
}

}  // namespace stations

COMPONENT(stations::BurnerStationView)
COMPONENT(stations::BurnerAudio)
