#include "game/markers/map/MarkerBehaviorSettings.h"

#include "engine/core/Find.h"

namespace markers {

// A flag in a thing's own row turns that of its kind into the opposite.
std::optional<MapMarkerBehavior> MarkerBehaviorSettings::TryGet(const std::string& category,
                                                                const std::string& uid) const {
    const auto* row = engine::FindBy(_behaviors, &CategoryToSettingsPair::Category, category);
    if (!row) return {};
    MapMarkerBehavior behavior = row->Behavior;
    const auto* own = uid.empty() ? nullptr : engine::FindBy(_overrides, &SettingsOverridePair::Uid, uid);
    if (!own) return behavior;
    const MapMarkerBehaviorOverride& change = own->Behavior;
    if (change.OverridePriority) behavior.Priority = change.Priority;
    if (change.OverrideSprite) behavior.Sprite = change.Sprite;
    behavior.DynamicMovement ^= change.DynamicMovement;
    behavior.DynamicRotation ^= change.DynamicRotation;
    behavior.InitialRotation ^= change.InitialRotation;
    behavior.Persistent ^= change.Persistent;
    return behavior;
}

}  // namespace markers

TABLE(markers::MarkerBehaviorSettings, "MarkerBehaviorSettings")
