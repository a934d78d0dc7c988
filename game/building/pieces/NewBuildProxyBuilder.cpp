/*
 * Passes building requests on to the preview and to INewBuild, and decides which raft stands. A
 * piece goes from the preview to Build, and the BuildNow signal then comes back here so that
 * stations, turrets and extractors reach their managers. A raft is loaded from its saved pieces,
 * or from a start configuration if it has none that count. Both ways of loading share _isLoaded,
 * so whichever comes first does the work and the plain LoadRaft doesn't repeat it.
 */
#include "game/building/pieces/NewBuildProxyBuilder.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/StartRaftConfiguration.h"
#include "game/building/places/BuildSizeUtil.h"
#include "game/building/places/NewBuildFindConstructionPlace.h"
#include "game/building/preview/DestroyBuildingsForPreview.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/enemies/turrets/TurretManager.h"
#include "game/enemies/turrets/UiTurretComponent.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/UiExtractorComponent.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/StartAltCorrection.h"

#include <algorithm>
#include <cmath>

namespace building {

using enum NewBuildKey;

NewBuildProxyBuilder::NewBuildProxyBuilder(NewBuildProxyBuilderNeeds needs) : NewBuildProxyBuilderNeeds(needs) {
    // The preview and the builder get the same source, so both draw on the same constructions.
    _buildPreview.SetConstructionSource(_constructionSource);
    _newBuild.SetConstructionSource(_constructionSource);
    _replaceSignals.ResetReplace.Listen(this, &NewBuildProxyBuilder::PreviewHide);
    _rotate.Listen(this, [this] { _buildPreview.Rotate(); });
    _rotateStep.Listen(this, [this] { _buildPreview.RotateStep(); });
    _buildNow.Listen(this, &NewBuildProxyBuilder::OnBuildNow);
}

// --- The preview ---

void NewBuildProxyBuilder::SetView(NewBuildKey key) { _buildPreview.SetView(key); }
void NewBuildProxyBuilder::PreviewShow(const std::string& uid, bool alwaysWrong) {
    _buildPreview.Show(uid, alwaysWrong);
    if (ExtendBuildManager::BuildKey != Raft_Island) return;  // nothing on the ground comes in colours
    // Comes after Show, so that the skin goes to the preview just shown. With no skin selected,
    // none is set.
    if (const player::SkinValue* skin = _skinsSelector.TryGetSelected()) _buildPreview.SetSkin(skin->Uid);
}
void NewBuildProxyBuilder::PreviewHide() { _buildPreview.Hide(); }
bool NewBuildProxyBuilder::IsPreviewRight() const { return _buildPreview.IsPreviewRight(); }
void NewBuildProxyBuilder::BuildFromPreview(NewBuildKey key) {
    // The copy is taken before building, so both steps work on the same piece whatever happens to
    // the preview in between.
    const NewBuildValue value = _buildPreview.GetPreview();
    _newBuild.Build(value, key);
    _destroyBuildingsForPreview.DestroyFoundationIfNeeded(value);
}

// --- The rafts ---

void NewBuildProxyBuilder::LoadRaft() {
    // exchange sets the flag and returns its old value, so only the first call gets past this
    // line.
    if (std::exchange(_isLoaded, true)) return;
    // Asked before building, because it picks the raft. A save without pieces on Raft_Island gets
    // Raft_Balloon, and if that is empty too, its start pieces are built.
    const bool isIsland = HasPieces(Raft_Island);
    BuildRaft(isIsland ? Raft_Island : Raft_Balloon);
    _flyView.SetIsland(isIsland);
}
void NewBuildProxyBuilder::LoadRaft(world::ERaftType raftType) {
    using world::ERaftType;
    // Only hides both rafts: their pieces stay, and _isLoaded keeps its value.
    if (raftType == ERaftType::None) {
        _newBuild.Show(false, Raft_Balloon);
        return _newBuild.Show(false, Raft_Island);
    }
    const bool isIsland = raftType == ERaftType::Island;
    const NewBuildKey shown = isIsland ? Raft_Island : Raft_Balloon, hidden = isIsland ? Raft_Balloon : Raft_Island;
    _newBuild.Show(false, hidden);
    _newBuild.Show(true, shown);
    const bool isLoaded = std::exchange(_isLoaded, true);  // a place may ask for it before the player is back to life
    // Visibility has been set by now, so a raft that already stands needs nothing more. On the
    // first load the active raft proves nothing, as no pieces have been built yet, so the work
    // goes on even if the types match.
    if (isLoaded && _flyView.ActiveRaft() == raftType) return;
    // The old raft's places and size are dropped first, then its pieces, and only then is the new
    // raft built.
    _newBuildFindConstructionPlace.Reset();
    _buildSizeUtil.Clear();
    PutAway(hidden);
    BuildRaft(shown);
    _flyView.SetIsland(isIsland);
}

// Boxes in which nothing may be built, and pieces that this version doesn't know, make no raft.
bool NewBuildProxyBuilder::HasPieces(NewBuildKey key) const {
    return std::ranges::any_of(_newBuild.GetAll(key), [&](const NewBuildValue& piece) {
        const NewConstructionsValue* row = _constructions.Find(piece.Uid);
        return row && row->Type != NewConstructionTypes::ForbiddenZone;
    });
}
// Saved pieces win; the start configuration serves only a key without any that count.
void NewBuildProxyBuilder::BuildRaft(NewBuildKey key) {
    if (HasPieces(key)) return _newBuild.BuildAllAtStart(key);
    CreateStartRaft(
        key == Raft_Island ? _startRaftConfiguration.OrdinaryStartBuilds() : _startRaftConfiguration.IntroStartBuilds(),
        key);
}
void NewBuildProxyBuilder::CreateStartRaft(const std::vector<StartBuild>& builds, NewBuildKey key) {
    for (const StartBuild& each : builds)
        _newBuild.Build({.Uid = each.BuildUid,
                         .Position = each.Offset + each.GridPosition * _settings.PlaceGrid,
                         .Angle = {0, each.AngleY, 0}},
                        key);
}
void NewBuildProxyBuilder::PutAway(NewBuildKey key) {
    // The loop walks the list that GetAll returns by reference, so it relies on Remove leaving the
    // current piece in that list.
    for (const NewBuildValue& piece : _newBuild.GetAll(key)) _newBuild.Remove(piece.InstanceId, key);
}

// The order is fixed: the flight ends first, and the ground floor must be known before the height
// is shifted.
void NewBuildProxyBuilder::AltCorrection() {
    _flyManager->StopFlight();
    _startAltCorrection->SetGroundFloor(GetGroundFloor());
    _startAltCorrection->ShiftAlt();
}
// The pieces that would touch the ground first: ladders, if any hang there.
std::vector<NewBuildFullValue> NewBuildProxyBuilder::GetGroundFloor() {
    using enum NewConstructionTypes;
    std::vector<NewBuildFullValue> pieces = _newBuild.GetAllBuildings(Raft_Island);
    std::erase_if(pieces, [](const NewBuildFullValue& each) {
        return each.Type == Wall || each.Type == Ordinary || each.Type == ForbiddenZone;
    });
    // The starting value lies above any height expected of a piece. With a floor at 0, a pillar at
    // -2.95 and a ladder at -3, the lowest is -3; the floor goes, the pillar is within 0.1 and
    // stays, and then the ladder alone is kept. Without pieces the result is empty.
    float lowest = 1000;
    for (const NewBuildFullValue& each : pieces) lowest = std::min(lowest, each.Value->Position.y);
    std::erase_if(pieces, [&](auto& each) { return std::abs(each.Value->Position.y - lowest) >= 0.1f; });
    if (std::ranges::any_of(pieces, [](auto& each) { return each.Type == Ladder; }))
        std::erase_if(pieces, [](auto& each) { return each.Type != Ladder; });
    return pieces;
}

// --- New pieces ---

void NewBuildProxyBuilder::OnBuildNow(const NewBuildValue& value, engine::SceneObject& object) {
    // Pieces without this component are plain ones and need no manager.
    auto* building = object.Get<IUiBuildingComponent>();
    if (!building) return;
    if (auto* station = object.Get<stations::UIStationComponent>()) {
        object.SetLayer(_settings.LayerForStation);
        // The prefab's uid is shared by all of its copies, so the piece's own Unique is added: "a"
        // and "7" make "a.7". This has to happen before the manager gets the station. Turrets do
        // the same, while an extractor's uid is replaced outright.
        station->Uid += "." + value.Unique;
        _stationManager->InitializeStation(*station);
    } else if (auto* turret = object.Get<enemies::UiTurretComponent>()) {
        object.SetLayer(_settings.LayerForTurret);
        turret->Uid += "." + value.Unique;
        _turretManager->InitializeTurret(*turret, value);
    } else if (auto* extractor = object.Get<stations::UiExtractorComponent>()) {
        object.SetLayer(_settings.LayerForStation);
        extractor->Uid = value.Unique;
        _extractorManager->InitializeExtractor(*extractor, value);
    } else {
        engine::LogError("[NewBuildProxyBuilder] Unknown building type: " + engine::ToText(building->Type()));
    }
}

}  // namespace building

SERVICE(building::NewBuildProxyBuilder)
