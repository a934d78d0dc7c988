#pragma once
#include "engine/core/OrderedMap.h"
#include "game/building/interaction/EBuildingType.h"

#include <string>

namespace building {

// From how far each kind of piece can be used, and what the crosshair says of it.
class BuildingInteractionSettings final : public engine::Trackable {
public:
    struct Settings {
        float Distance = 0;
        std::string Icon;              // of the button
        std::string ActionTextForAim;  // a text's key; none: the piece's name
        FIELDS(Distance, Icon, ActionTextForAim)
    };

    FIELDS(_settings)
    const Settings* TryGet(EBuildingType type) const {
        const auto found = _settings.find(type);
        return found == _settings.end() ? nullptr : &found->second;
    }

private:
    engine::OrderedMap<EBuildingType, Settings> _settings;
};

}  // namespace building
