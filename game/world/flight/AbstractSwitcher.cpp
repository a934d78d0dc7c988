#include "game/world/flight/AbstractSwitcher.h"

#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"

namespace world {

void SwitcherWithChangeMaterials::Select(bool isSelect, bool isEnabled) {
    const auto& material = !isSelect ? _nonActive : isEnabled ? _activeEnabled : _activeDisabled;
    if (material.get() == std::exchange(_last, material.get())) return;
    for (auto& each : _stickRenderers) each->SetMaterial(material);
}

void EnergyUpSwitcherShower::Show() {
    constexpr float Turns = 30;
    GetWorld().Get<engine::Tweens>().TurnLocalBy(GetTransform(), {0, 0, Turns * 360}, 0.4f);
}

}  // namespace world

COMPONENT(world::AbstractSwitcher)
COMPONENT(world::AbstractSwitcherShower)
COMPONENT(world::SwitcherWithChangeMaterials)
COMPONENT(world::EnergyUpSwitcherShower)
