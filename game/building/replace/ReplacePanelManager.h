#pragma once
#include "engine/container/Container.h"

#include <string>

namespace building {

// The buttons of both modes.
class ReplacePanelManager final : public engine::Implements<> {
public:
    void SetInteractable(const std::string& /*uid*/) {}  // by which the story points at its highlight
};

}  // namespace building
