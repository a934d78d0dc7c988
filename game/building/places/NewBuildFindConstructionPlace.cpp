/*
 * Turns a request for a building place into a search by the finder for that type of piece, and
 * then turns the player's view to the result. The constructor fills the map of finders; a signal
 * brings a uid, whose row selects one of them. If the finder has no place to offer, some types
 * raise an alert instead.
 */
#include "game/building/places/NewBuildFindConstructionPlace.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/building/places/NewBuildFindPositionForExtend.h"
#include "game/building/places/NewBuildFindPositionForOrdinary.h"
#include "game/building/places/NewBuildFindPositionForWallDecor.h"
#include "game/building/places/PlaceFinders.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/objects/ILookAt.h"

namespace building {

NewBuildFindConstructionPlace::NewBuildFindConstructionPlace(FinderNeeds needs, GroundNeeds ground,
                                                             FindConstructionPlace& findConstructionPlace,
                                                             world::ILookAt& lookAt, ui::AlertsShow& alertsShow)
    : _constructions(needs._constructions), _lookAt(lookAt), _alertsShow(alertsShow) {
    using enum NewConstructionTypes;
    _finders[Floor] = std::make_unique<NewBuildFindPositionForFloor>(needs);
    _finders[FloorHalf] = std::make_unique<NewBuildFindPositionForFloorHalf>(needs);
    _finders[Ordinary] = std::make_unique<NewBuildFindPositionForOrdinary>(needs);
    _finders[Wall] = std::make_unique<NewBuildFindPositionForWall>(needs);
    _finders[Pillar] = std::make_unique<NewBuildFindPositionForPillar>(needs);
    // A ladder is sought like Ordinary pieces, but with a finder of its own, since each map entry
    // owns its object.
    _finders[Ladder] = std::make_unique<NewBuildFindPositionForOrdinary>(needs);
    _finders[WallDecor] = std::make_unique<NewBuildFindPositionForWallDecor>(needs);
    for (const NewConstructionTypes onGround : {Extended, Extractor})
        _finders[onGround] = std::make_unique<NewBuildFindPositionForExtend>(needs._data, needs._settings, ground);
    findConstructionPlace.Listen(this, &NewBuildFindConstructionPlace::TryFindBuildPlace);
}
// Goes to each finder, because those that remember what stands would otherwise offer places on the
// former raft.
void NewBuildFindConstructionPlace::Reset() {
    for (const auto& [type, finder] : _finders) finder->Reset();
}

void NewBuildFindConstructionPlace::TryFindBuildPlace(const std::string& uid) {
    constexpr float seconds = 0.3f;
    // Get has already logged an unknown uid, so a null row ends below without an alert: only a
    // failed search for a known piece is told to the player.
    const NewConstructionsValue* row = _constructions.Get(uid);
    const std::optional<engine::Vector3> place = row ? GetOptimalPosition(*row) : std::nullopt;
    if (row && !place) return ShowWhatLacks(row->Type);
    if (!place) return;
    // Places on the raft are in its own frame, others in the world, so the current key decides
    // which call understands the coordinates.
    if (ExtendBuildManager::BuildKey == NewBuildKey::Raft_Island)
        _lookAt.Look(*place, seconds);
    else
        _lookAt.LookGlobal(*place, seconds);
}
// Ordinary pieces get the general text, while the three types below add their own name to the key.
// Other types, such as floors, fail silently.
void NewBuildFindConstructionPlace::ShowWhatLacks(NewConstructionTypes type) {
    using enum NewConstructionTypes;
    if (type == Ordinary) return _alertsShow.Fire("NoRoom");
    if (type == Wall || type == WallDecor || type == Ladder) _alertsShow.Fire("NoRoom." + engine::ToText(type));
}
std::optional<engine::Vector3> NewBuildFindConstructionPlace::GetOptimalPosition(
    const NewConstructionsValue& construction) {
    // Looked up with find, because operator[] would insert a null finder for an unknown type, and
    // Reset would then call through it.
    const auto finder = _finders.find(construction.Type);
    if (finder != _finders.end()) return finder->second->Find(construction);
    engine::Log("Нет поисковика места для " + engine::ToText(construction.Type) + ". Срочно добавьте!");
    return std::nullopt;
}

}  // namespace building

SERVICE(building::NewBuildFindConstructionPlace)
