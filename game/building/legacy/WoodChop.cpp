#include "game/building/legacy/WoodChop.h"

#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace building {

void WoodChop::Show(engine::Vector3 position) {
    GetTransform().SetPosition(position);
    for (const auto& each : {_chops, _chops2}) each->Object().SetActive(true);
    _chops->Play();
}

}  // namespace building

COMPONENT(building::WoodChop)
