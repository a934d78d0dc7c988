#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace building {

class NewBuildSettings;
class NewConstructions;
struct BuilderJson;
struct INewBuild;

// Builds an old raft anew, of today's pieces. No save holds such a raft any more.
class OldRaftConverter final : public engine::Implements<> {
public:
    OldRaftConverter(INewBuild& build, NewConstructions& constructions, NewBuildSettings& settings)
        : _build(build), _constructions(constructions), _settings(settings) {}
    void Convert(const BuilderJson& raft) const;

private:
    bool Stands(const std::string& uid, engine::Vector3 place) const;
    INewBuild& _build;
    NewConstructions& _constructions;
    NewBuildSettings& _settings;
};

}  // namespace building
