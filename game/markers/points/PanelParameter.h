#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace markers {

// What a point's panel shows, read from the texts of its row: "icon: Axe". A value ends at its first blank, and one
// that isn't told is empty.
struct PanelParameter {
    PanelParameter() = default;
    explicit PanelParameter(const std::vector<std::string>& texts);
    static std::string ValueOf(const std::vector<std::string>& texts, std::string_view key);

    std::string Title, Description;  // ids of texts
    std::string Icon, ToolIcon;      // sprites
    std::string PrefabName;          // one of several templates of its kind
    std::string LookTarget, Recipe, Location;
};

}  // namespace markers
