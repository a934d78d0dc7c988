#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace markers {

struct StoryMarkerIcon {
    std::string Key, Icon;
    FIELDS(Key, Icon)
};

// What no template tells of how markers look.
class MarkerSettingsData final : public engine::Trackable {
public:
    std::string Transparent;                                          // the material of markers that things can hide
    std::string GetIconForStoryMarker(const std::string& key) const;  // a sprite; empty for an unknown key
    FIELDS(Transparent, _storyMarkerIcons)

private:
    std::vector<StoryMarkerIcon> _storyMarkerIcons;
};

}  // namespace markers
