#pragma once
#include "engine/container/Container.h"

namespace app {
class PlayerManager;
}

namespace actions {

class ArmsDrawer;

class AnimationJump final : public engine::Implements<> {
public:
    AnimationJump(ArmsDrawer& armsDrawer, app::PlayerManager& playerManager)
        : _armsDrawer(armsDrawer), _playerManager(playerManager) {}
    void Jump();
    void Land(float fallHeight);  // not after a small hop, nor when it killed him

private:
    ArmsDrawer& _armsDrawer;
    app::PlayerManager& _playerManager;
};

}  // namespace actions
