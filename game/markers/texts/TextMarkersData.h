#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace markers {

// What players do to make words appear in the world, and to make them go: keys of the statistics.
struct TextMarkerModel {
    std::string Uid;
    std::vector<std::string> ShowEvents, HideEvents;
    FIELDS(Uid, ShowEvents, HideEvents)
};

class TextMarkersData final : public framework::DownloadableScriptableObject {
public:
    std::vector<TextMarkerModel> Data;
    FIELDS(Data)
};

}  // namespace markers
