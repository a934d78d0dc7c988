#include "game/world/zones/TravelWindowLocationResource.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/world/places/GlobalMapLocationsData.h"

namespace world {

void TravelWindowLocationResource::SetUp(const LocationResource& resource) {
    _nameLocalization->Set(resource.Uid, "Name");
    for (std::size_t i = 0; i < _stars.size(); ++i) _stars[i]->SetActive(static_cast<float>(i) < resource.Amount);
}
void TravelWindowLocationResource::Clear() {
    for (auto& star : _stars) star->SetActive(false);
}

}  // namespace world

COMPONENT(world::TravelWindowLocationResource)
