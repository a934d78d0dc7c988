#include "game/loot/dormant/SectionedInventory.h"

#include "engine/container/Service.h"

namespace loot {

void SectionedInventory::Attach(engine::Transform& parent) {
    _finds.Attach(parent);
    _finds.SetArtifacts();
}

}  // namespace loot

SERVICE(loot::SectionedInventory)
