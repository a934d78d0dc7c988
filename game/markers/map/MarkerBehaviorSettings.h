#pragma once
// How each kind of thing is drawn on the maps, and the things that are drawn otherwise than their kind.

#include "game/framework/tables/Table.h"

#include <optional>
#include <string>
#include <vector>

namespace markers {

struct MapMarkerBehavior {
    float Priority = 0;  // higher ones lie on top
    bool DynamicMovement = false, DynamicRotation = false;
    bool InitialRotation = false;  // turned once, as the thing stands
    bool Persistent = false;       // at the small map's edge when it is far
    std::string Sprite;
    FIELDS(Priority, DynamicMovement, DynamicRotation, InitialRotation, Persistent, Sprite)
};

struct MapMarkerBehaviorOverride {
    bool OverridePriority = false;
    float Priority = 0;
    bool DynamicMovement = false, DynamicRotation = false, InitialRotation = false, Persistent = false;
    bool OverrideSprite = false;
    std::string Sprite;
    FIELDS(OverridePriority, Priority, DynamicMovement, DynamicRotation, InitialRotation, Persistent, OverrideSprite,
           Sprite)
};

class MarkerBehaviorSettings final : public framework::DownloadableScriptableObject {
public:
    struct CategoryToSettingsPair {
        std::string Category;  // the name of a MapMarkerType, or "Quest"
        MapMarkerBehavior Behavior;
        FIELDS(Category, Behavior)
    };
    struct SettingsOverridePair {
        std::string Uid;
        MapMarkerBehaviorOverride Behavior;
        FIELDS(Uid, Behavior)
    };
    FIELDS(_behaviors, _overrides)
    std::optional<MapMarkerBehavior> TryGet(const std::string& category, const std::string& uid) const;

private:
    std::vector<CategoryToSettingsPair> _behaviors;
    std::vector<SettingsOverridePair> _overrides;
};

}  // namespace markers
