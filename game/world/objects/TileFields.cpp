/*
 * Keeps a moving window of ground tiles around a traveller. TileRows holds consecutive rows and,
 * on each Cover, drops those outside the wanted range and lays the ones that are missing.
 * FlyViewTileGenerator feeds it rows along x from the target's position, and also puts a fallen
 * player back on the raft. AirshipEncounterTileGenerator feeds it rows along z from its own
 * position. AxisRotator is separate and only turns its object.
 */
#include "game/world/objects/TileFields.h"

#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationsPositionManager.h"
#include "game/world/places/PlayerPlaces.h"

#include <cmath>

namespace world {

using engine::Vector3;

// With rows 0 to 11 held, asking for 12 rows from 2 drops rows 0 and 1 and lays 12 and 13. Rows
// that stay keep their random tiles, so the ground doesn't change in view.
void TileRows::Cover(engine::SceneObject& parent, const Prefabs& prefabs, engine::Random& random, int first, int count,
                     int width, int cellSize, Place place) {
    if (prefabs.empty()) return;
    const auto lay = [&](int row) {
        std::vector<engine::Ref<engine::SceneObject>> tiles;
        for (int column = 0; column < width; ++column) {
            engine::SceneObject& tile = engine::Instantiate(*random.Pick(prefabs), &parent);
            // Columns are centred on the parent: a width of 6 gives -3 to 2.
            tile.GetTransform().SetLocalPosition(place(row, column - width / 2) * static_cast<float>(cellSize));
            tiles.emplace_back(&tile);
        }
        return tiles;
    };
    const auto clear = [](const auto& row) {
        for (auto& tile : row)
            if (tile) tile->Destroy();
    };
    while (!_rows.empty() && _first < first) clear(_rows.front()), _rows.pop_front(), ++_first;
    while (!_rows.empty() && _first + static_cast<int>(_rows.size()) > first + count)
        clear(_rows.back()), _rows.pop_back();
    // After a jump past the whole window no row is left. Without this, the new rows would be
    // counted from the old place instead of the wanted one.
    if (_rows.empty()) _first = first;
    while (_first > first) _rows.push_front(lay(--_first));
    while (static_cast<int>(_rows.size()) < count) _rows.push_back(lay(_first + static_cast<int>(_rows.size())));
}

// --- Under the drifting raft ---

void FlyViewTileGenerator::Start() {
    engine::SceneObject* target = GetWorld().FindTagged(_targetTag);
    // Without a tagged object the raft itself is followed.
    _target = target ? &target->GetTransform() : &_needs->_raft.GetTransform();
    const Vector3 at = _target->Position();
    GetTransform().SetPosition({at.x, 0, at.z});
    Cover();
}
void FlyViewTileGenerator::Update() {
    if (_needs->_movement.IsOutRaftNow()) PutBack();
    Cover();
}
void FlyViewTileGenerator::Cover() {
    const float x = _target->Position().x - GetTransform().Position().x;
    // With cells of 50 and a length of 600 there are 12 rows. At x = -10 the middle is -1 and the
    // rows run from -7 to 4; a plain cast would round towards zero and give 0.
    const int rows = _initialLenght / _cellSize,
              middle = static_cast<int>(std::floor(x / static_cast<float>(_cellSize)));
    _rows.Cover(Object(), _tilePrefabs, _needs->_random, middle - rows / 2, rows, _width / _cellSize, _cellSize,
                [](int row, int column) {
                    return Vector3{static_cast<float>(row), 0, static_cast<float>(column)};
                });
}
void FlyViewTileGenerator::PutBack() {
    using building::NewBuildKey;
    const bool isIsland = _needs->_raft.ActiveRaft() == ERaftType::Island;
    _needs->_newBuild.Show(true, isIsland ? NewBuildKey::Raft_Island : NewBuildKey::Raft_Balloon);
    _needs->_positions.ResetPosition();
    _needs->_newBuildProxyBuilder.AltCorrection();
    _needs->_manAttacher.AttachMan();
    _needs->_playerPositionOnRaft.SetOnFreePosition();
    FlyManager::SetIsFly(true);
}

// --- Around the airships ---

void AirshipEncounterTileGenerator::Start() {
    // The tiles get an object of their own, because as children of this one they would travel
    // along with it.
    _field = &GetWorld().Make(Object().Name() + " tiles");
    const Vector3 at = GetTransform().Position();
    // The field lies at z = 0, so row numbers match cells of world z.
    _field->GetTransform().SetPosition({at.x, at.y, 0});
    Update();
}
void AirshipEncounterTileGenerator::OnDestroy() {
    // The field is no child of this object, so it has to be destroyed separately.
    if (_field) _field->Destroy();
}
void AirshipEncounterTileGenerator::Update() {
    // At z = 130 with cells of 50 the cell is 2, and 12 rows run from -4 to 7.
    const int cell = static_cast<int>(std::floor(GetTransform().Position().z / static_cast<float>(_cellSize)));
    _rows.Cover(*_field, _tilePrefabs, *_random, cell - _lenght / 2, _lenght, _width, _cellSize,
                [](int row, int column) {
                    return Vector3{static_cast<float>(column), 0, static_cast<float>(row)};
                });
}

void AxisRotator::Update() {
    const Vector3 turn = Axis * (smooth * GetWorld().GetClock().Delta());
    // Multiplying on the right applies the turn about the axes as they already stand, not the
    // parent's.
    GetTransform().SetLocalRotation(GetTransform().LocalRotation() * engine::Quaternion::Euler(turn));
}

}  // namespace world

COMPONENT(world::FlyViewTileGenerator)
COMPONENT(world::AirshipEncounterTileGenerator)
COMPONENT(world::AxisRotator)
