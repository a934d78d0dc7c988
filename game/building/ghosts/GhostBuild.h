#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace building {

// A building of the story that stands in a place: unseen at first, then as a ghost, and whole once the player has done
// the work at its point.
class GhostBuild final : public engine::Component {
public:
    FIELDS(_uid, IsActive, IsBuild)
    const std::string& Uid() const { return _uid; }
    void Activate() { IsActive = true; }
    void Build() { IsBuild = true; }

    bool IsActive = false;  // as a ghost
    bool IsBuild = false;

private:
    std::string _uid;
};

}  // namespace building
