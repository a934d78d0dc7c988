#include "game/creatures/monster/GeyserGenerator.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/assets/ResourceManager.h"

namespace creatures {

void Geyser::Awake() {
    _targetPoint = GetTransform().Position();
    GetTransform().MoveInWorld(engine::Vector3::Up() * -_distanceUprise);
    Object().Destroy(_lifeTime);
}
void Geyser::Update() {
    const engine::Vector3 place = GetTransform().Position();
    GetTransform().SetPosition(MoveTowards(place, _targetPoint, _speedUprise * GetWorld().GetClock().Delta()));
}

void GeyserGenerator::Create(engine::Vector3 place) {
    const auto geyser = _resources.GetPrefab(app::ResourceFolders::Geyser, "FX_Dust_sand_04");
    if (geyser) engine::Instantiate(geyser->Object(), {.Position = place});
}

}  // namespace creatures

COMPONENT(creatures::Geyser)
SERVICE(creatures::GeyserGenerator)
