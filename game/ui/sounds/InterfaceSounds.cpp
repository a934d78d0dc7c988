#include "game/ui/sounds/InterfaceSounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/container/Container.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"

namespace ui {

void InterfaceSounds::Play(const std::string& name) {
    constexpr double apart = 0.12;  // windows that close together are heard once
    const double now = GetWorld().GetClock().Real();
    const auto [last, isFirst] = _last.emplace(name, now);
    if (!isFirst && now - std::exchange(last->second, now) < apart) return;
    if (!_source) _source = &GetWorld().Make("InterfaceSounds").Add<engine::AudioSource>();
    _source->PlayOnce(GetWorld().Get<engine::Resources>().Get<engine::AudioClip>("Interface/" + name));
}

}  // namespace ui

SYSTEM(ui::InterfaceSounds)
