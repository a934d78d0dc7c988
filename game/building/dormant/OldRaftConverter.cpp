#include "game/building/dormant/OldRaftConverter.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/building/dormant/OldRaft.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/Turns.h"

#include <algorithm>

namespace building {

using engine::Vector3;

constexpr auto Raft = NewBuildKey::Raft_Island;
constexpr const char *OldPillar = "Pillar", *Pillar = "Post";

bool OldRaftConverter::Stands(const std::string& uid, Vector3 place) const {
    constexpr float near = 0.25f;
    return std::ranges::any_of(_build.GetAll(Raft), [&](const NewBuildValue& each) {
        return (uid.empty() ? _constructions.Get(each.Uid)->Type == NewConstructionTypes::Floor : each.Uid == uid) &&
               engine::Distance(each.Position, place) < near;
    });
}

void OldRaftConverter::Convert(const BuilderJson& raft) const {
    engine::Log("i want convert raft");
    const auto place = [this](const Section& section) {
        return Vector3{section.Position.x * _settings.Grid, section.Position.y, section.Position.z * _settings.Grid};
    };
    for (const Section& section : raft.Sections)
        if (section.Element != OldPillar && _constructions.Get(section.Element))
            _build.Build({.Uid = section.Element,
                          .Position = place(section),
                          .Angle = {0, static_cast<float>(section.Angle), 0}},
                         Raft);
    // One old pillar held a whole cell: now one stands at each corner of its floor, shared with the next cell.
    for (const Section& section : raft.Sections) {
        if (section.Element != OldPillar || !Stands("", place(section))) continue;
        for (int i = 0; i < 4; ++i) {
            const Vector3 corner = place(section) + Corner(i) * _settings.ShiftFromCenterForWall;
            if (!Stands(Pillar, corner)) _build.Build({.Uid = Pillar, .Position = corner}, Raft);
        }
    }
}

}  // namespace building

SERVICE(building::OldRaftConverter)
