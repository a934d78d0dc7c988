#include "game/building/ghosts/AppearAnimation.h"

#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"

namespace building {

void AppearAnimation::SetImmediate(bool shown) {
    _opacity = _to = shown ? 1.f : 0.f;
    Apply();
}
void AppearAnimation::Fade(float to, int frames) {
    _to = to;
    _step = std::abs(to - _opacity) * 60 / static_cast<float>(std::max(frames, 1));
    Object().SetActive(to > 0 || _opacity > 0);
}
void AppearAnimation::Update() {
    if (_opacity == _to) return;
    _opacity = engine::MoveTowards(_opacity, _to, _step * GetWorld().GetClock().Delta());
    Apply();
}
void AppearAnimation::Apply() {
    if (_renderers.empty())
        for (auto* each : Object().GetAllBelow<engine::Renderer>(engine::Inactive::Include))
            _renderers.emplace_back(each);
    if (!_block) _block = std::make_shared<engine::PropertyBlock>();
    _block->SetFloat("_Opacity", _opacity);
    for (const auto& each : _renderers)
        if (each) each->SetProperties(_block);
    Object().SetActive(_opacity > 0);
}

}  // namespace building

COMPONENT(building::AppearAnimation)
