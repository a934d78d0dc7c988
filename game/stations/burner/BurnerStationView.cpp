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
    if (_flame) _flame->SetActive(burns);
    if (_handle) _handle->GetTransform().SetLocalEulerAngles({0, 90, burns ? _angle : 0});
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
