#include "game/loot/nodes/MarkerIconName.h"

#include "engine/scene/ComponentType.h"

namespace loot {

std::string MarkerIconName::Icon() const {
    switch (_type) {
        case MarkerIconNameType::Axe:
            return "UIicon_action_03";
        case MarkerIconNameType::PickAxe:
            return "UIicon_action_04";
        default:
            return "UIicon_action_02";
    }
}

}  // namespace loot

COMPONENT(loot::MarkerIconName)
