#pragma once
#include "engine/container/Container.h"

namespace craft {

class CraftStaminaUpWindowView;

// Fills the stamina, for dublons or a video. Its view belongs to the panel that opens it.
class CraftStaminaUpWindowManager final : public engine::Implements<> {
public:
    void SetView(CraftStaminaUpWindowView* /*view*/) {}
    void Show(bool /*or close*/) {}
};

}  // namespace craft
