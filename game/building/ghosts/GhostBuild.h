#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace building {

class AppearAnimation;

// A building of the story that stands in a place: unseen at first, then as a ghost, and whole once the player has done
// the work at its point.
class GhostBuild final : public engine::Component {
public:
    FIELDS(_uid, _ghost, _build, IsActive, IsBuild)
    const std::string& Uid() const { return _uid; }
    void Activate();
    void Build();

    bool IsActive = false;  // seen as a ghost
    bool IsBuild = false;

private:
    void Awake() override;
    std::string _uid;
    engine::Ref<AppearAnimation> _ghost, _build;
};

}  // namespace building
