#include "game/creatures/noise/NoiseIndicatorManager.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/creatures/noise/FillLine.h"
#include "game/creatures/noise/NoiseSettings.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace creatures {

// --- The ring ---

void NoiseIndicatorView::Awake() {
    _canGroup->SetAlpha(0);
    ShowArrows(false);
    ShowNow(false);
}
void NoiseIndicatorView::Show(bool on) {
    if (on != _isShow) ShowNow(on);
}
void NoiseIndicatorView::ShowNow(bool on) {
    constexpr float alpha = 0.8f, seconds = 1;
    _isShow = on;
    _hint->SetEnabled(on);
    _tweens->Fade(*_canGroup, on ? alpha : 0, seconds);
}
void NoiseIndicatorView::ShowArrows(bool on) {
    for (const auto& arrow : _arrows) arrow->SetActive(on);
}
void NoiseIndicatorView::ShowNoise(float share) {
    _noise = share;
    _noiseLine->Set(share);
}
void NoiseIndicatorView::ShowAnxiety(float share) { _anxietyLine->Set(share); }

// Nearly full, the ring beats like a heart, so that the player notices it without looking at it.
void NoiseIndicatorView::Update() {
    constexpr float from = 0.8f, beats = 1.6f, by = 0.06f;
    const double beat = std::sin(GetWorld().GetClock().Game() * beats * std::numbers::pi);
    const float size = _noise < from ? 1 : 1 + by * static_cast<float>(std::pow(beat * beat, 6));
    if (GetTransform().LocalScale().x != size) GetTransform().SetLocalScale({size, size, 1});
}

// --- The first times ---

void ShowHintFirstTime::Show() {
    if (_saved->Count > MAX_SHOW_COUNT) return;
    const auto hints = ui::HintStatusComponent::List(_world);
    const auto noise = std::ranges::find(hints, "Noise", &ui::HintStatusComponent::Uid);
    if (noise == hints.end()) return;
    (*noise)->ShowNow();
    ++_saved->Count;
    _saved.Save();
}

// --- What it shows ---

bool NoiseIndicatorManager::IsVisible() const {
    return _player.IsOutRaftNow() && !world::MapLocationManager::IsBaseNow &&
           !app::BlockMechanicsService::IsBlocked(app::EMechanic::Noise);
}
void NoiseIndicatorManager::ShowIndicator(bool on) {
    if (_view) _view->Show(on && IsVisible());
}
void NoiseIndicatorManager::ShowNoise(float noise) {
    if (_view) _view->ShowNoise(noise / _settings.MaxNoise);
}
void NoiseIndicatorManager::ShowArrows(bool on) {
    if (_view) _view->ShowArrows(on);
}
void NoiseIndicatorManager::ShowAnxiety(float anxiety) {
    const float share = anxiety / _settings.MaxAnxiety;
    if (_view) _view->ShowAnxiety(share);
    if (_isHintShowed || share <= 0.1f || share >= 0.3f || !IsVisible()) return;
    _isHintShowed = true;
    _hint.Show();
}

}  // namespace creatures

COMPONENT(creatures::NoiseIndicatorView)
SERVICE(creatures::ShowHintFirstTime)
SERVICE(creatures::NoiseIndicatorManager)
