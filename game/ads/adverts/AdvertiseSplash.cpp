/*
 * Pauses the audio while the splash is active, resumes it afterwards, and takes the back key in
 * each frame until it is hidden.
 */
#include "game/ads/adverts/AdvertiseSplash.h"

#include "engine/audio/Audio.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"

namespace ads {

void AdvertiseSplash::OnEnable() { GetWorld().Get<engine::Audio>().Pause(); }
void AdvertiseSplash::OnDisable() { GetWorld().Get<engine::Audio>().Resume(); }
void AdvertiseSplash::Update() { GetWorld().Get<engine::BackKey>().Take(); }  // else it closes what lies below

}  // namespace ads

COMPONENT(ads::AdvertiseSplash)
