/*
 * Switches on the card objects chosen for a place, gives them a wink and remembers them, so that a
 * card can be taken only while it is on the list.
 */
#include "game/offers/perks/PerkCardsFabric.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/offers/perks/PerkCardComponent.h"

namespace offers {

void PerkCardsFabric::Show(const std::vector<PerkCardComponent*>& places) {
    constexpr float winksFrom = 6;  // metres
    _perks.clear();
    for (PerkCardComponent* each : places) {
        each->Object().SetActive(true);
        _markers->AddOnlyWink({.Root = &each->Object(), .Distance = winksFrom});
        _perks.emplace_back(&each->Object());
    }
}
// Erases by address, so a second call for the same card returns false.
bool PerkCardsFabric::RemovePerk(engine::SceneObject& card) { return std::erase(_perks, &card) > 0; }

}  // namespace offers

SERVICE(offers::PerkCardsFabric)
