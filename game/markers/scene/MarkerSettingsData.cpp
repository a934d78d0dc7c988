#include "game/markers/scene/MarkerSettingsData.h"

#include "engine/core/Find.h"

namespace markers {

std::string MarkerSettingsData::GetIconForStoryMarker(const std::string& key) const {
    const StoryMarkerIcon* row = engine::FindBy(_storyMarkerIcons, &StoryMarkerIcon::Key, key);
    return row ? row->Icon : "";
}

}  // namespace markers

TABLE(markers::MarkerSettingsData, "MarkerSettingsData")
