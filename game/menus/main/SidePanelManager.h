#pragma once
#include "engine/container/Container.h"

namespace engine {
class Transform;
}

namespace menus {

// The buttons to the pages where players meet.
class SidePanelManager final : public engine::Implements<> {
public:
    void Attach(engine::Transform& /*parent*/) {}
    void Listen() {}
    void Unlisten() {}
    void PlayAnimation() {}
    void SetSubling(bool /*atFirst*/) {}
};

}  // namespace menus
