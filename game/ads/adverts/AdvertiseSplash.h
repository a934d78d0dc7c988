#pragma once
#include "engine/scene/SceneObject.h"

namespace ads {

// Covers everything while an advert is awaited or shown, and silences the game. One for the whole program.
class AdvertiseSplash final : public engine::Component {
public:
    float InterstitialDelay() const { return _interstitialLoadingDelay; }  // seconds before a full-screen advert
    void Show() { Object().SetActive(true); }
    void Hide() { Object().SetActive(false); }
    FIELDS(_interstitialLoadingDelay)

private:
    void Awake() override { Hide(); }
    void OnEnable() override;
    void OnDisable() override;
    void Update() override;
    float _interstitialLoadingDelay = 1;
};

}  // namespace ads
