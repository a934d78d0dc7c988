#include "game/building/ghosts/GhostBuild.h"

#include "engine/scene/ComponentType.h"
#include "game/building/ghosts/AppearAnimation.h"

namespace building {

void GhostBuild::Awake() {
    _ghost->SetImmediate(IsActive && !IsBuild);
    _build->SetImmediate(IsBuild);
}
void GhostBuild::Activate() {
    IsActive = true;
    _ghost->Show();
}
void GhostBuild::Build() {
    IsBuild = true;
    _ghost->Hide();
    _build->Show();
}

}  // namespace building

COMPONENT(building::GhostBuild)
