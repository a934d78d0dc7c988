#pragma once
// What can be built: a row for each kind of piece.

#include "engine/core/Maths.h"
#include "game/framework/tables/Table.h"

#include <list>
#include <string>
#include <vector>

namespace building {

// How a piece is placed, and what holds it.
ENUM(NewConstructionTypes, Floor, Wall, Pillar, Ordinary, InWater, WallDecor, FloorHalf, Ladder, SupportFloor, Extended,
     Extractor, Teleporter, GhostFloor, ForbiddenZone)

struct NewConstructionsValue {
    std::string Uid;
    NewConstructionTypes Type = NewConstructionTypes::Floor;
    engine::Vector3 Size;              // before it is turned; a piece stands at the middle of its base
    float ExclusionZoneForExtend = 0;  // metres between two such pieces on the ground
    FIELDS(Uid, Type, Size, ExclusionZoneForExtend)
};

class NewConstructions final : public framework::DownloadableScriptableObject {
public:
    FIELDS(ForbiddenForDestroy, ForbiddenForReplace, WalkedBeneath, _list)
    std::vector<std::string> ForbiddenForDestroy, ForbiddenForReplace, WalkedBeneath;  // uids

    const std::vector<NewConstructionsValue>& All() const { return _list; }
    const NewConstructionsValue* Get(const std::string& uid) const;  // an unknown one is logged
    const NewConstructionsValue* Find(const std::string& uid) const;

    // Rows that only this run has, such as the boxes in which nothing may be built.
    void AddTemporary(NewConstructionsValue row) { _temporaryConstructions.push_back(std::move(row)); }
    void RemoveTemporary(const std::string& uid);
    void RemoveTemporaryByFragment(const std::string& fragment);  // a part of the uid

private:
    std::vector<NewConstructionsValue> _list;
    std::list<NewConstructionsValue> _temporaryConstructions;
};

}  // namespace building
