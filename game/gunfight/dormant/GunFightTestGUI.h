#pragma once
#include "engine/scene/Component.h"

namespace gunfight {

// Settings of a developer's panel that shows nothing.
class GunFightTestGUI final : public engine::Component {
public:
    FIELDS(_buttonHeightProportion, _buttonWidthProportion, ItemStackSize, _isTest)
    int ItemStackSize = 0;

private:
    float _buttonHeightProportion = 3, _buttonWidthProportion = 8;  // shares of the screen
    bool _isTest = false;
};

}  // namespace gunfight
