#pragma once
#include "game/framework/tables/Table.h"

#include <vector>

namespace npc {

struct NpcSkeletonDataBase final : engine::Trackable {
    std::vector<std::string> Skeletons;  // heads that can speak in windows: content/templates/Speakers
    FIELDS(Skeletons)
};

class NpcSkeletonService final : public engine::Implements<> {
public:
    explicit NpcSkeletonService(NpcSkeletonDataBase& data) : _data(data) {}
    std::string GetSkeleton(const std::string& uid) const;  // empty for an unknown one

private:
    NpcSkeletonDataBase& _data;
};

}  // namespace npc
