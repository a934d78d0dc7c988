#include "game/stations/extractors/ExtractorAnimations.h"

#include "engine/scene/ComponentType.h"

namespace stations {

namespace {

constexpr const char* Scene = "Scene";  // the quarry's clip

}  // namespace

void QuarryAnimation::OnEnable() { _animation->At(Scene, 0, {this, &QuarryAnimation::TryStop}); }
void QuarryAnimation::OnDisable() {
    if (_animation) _animation->ClearEvents();
}
void QuarryAnimation::StartAnimation() {
    _needStop = false;
    _animation->SetLoop(Scene, true);
    _animation->Play(Scene);
    _smoke->Play();
}
void QuarryAnimation::TryStop() {
    if (!std::exchange(_needStop, false)) return;
    _animation->SetLoop(Scene, false);
    _smoke->Stop();
}

void LumbermillAnimation::Set(bool works) {
    static const engine::AnimatorId start("Start"), end("End");
    _animator->Set(start, works), _animator->Set(end, !works);
    works ? _smoke->Play() : _smoke->Stop();
}

void HarvesterAnimation::StartAnimation() { _animation->Play(), _smoke->Play(), _cactusJuice->Play(); }
void HarvesterAnimation::StopAnimation() { _animation->Stop(), _smoke->Stop(), _cactusJuice->Stop(); }

}  // namespace stations

COMPONENT(stations::QuarryAnimation)
COMPONENT(stations::LumbermillAnimation)
COMPONENT(stations::HarvesterAnimation)
