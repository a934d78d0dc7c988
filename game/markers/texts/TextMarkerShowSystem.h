#pragma once
#include "engine/container/Requests.h"

#include <map>
#include <string>
#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace building {
struct BuildNow;
}
namespace engine {
class SceneObject;
}
namespace world {
struct MapLocationCreated;
}

namespace markers {

class TextMarkerComponent;
class TextMarkersData;
struct ITextMarkerController;

struct TextMarkerShowSystemNeeds {
    using FromContainer = void;
    TextMarkersData& _data;
    engine::All<ITextMarkerController> _controllers;
    app::StatisticsHappened& _statisticsHappened;
    world::MapLocationCreated& _locationCreated;
    building::BuildNow& _buildNow;
};

// Shows and hides the words that stand in places and on the burner, as the player goes on. An event that comes before
// its words are there waits for them.
class TextMarkerShowSystem final : public engine::Implements<>, TextMarkerShowSystemNeeds {
public:
    explicit TextMarkerShowSystem(TextMarkerShowSystemNeeds needs);

private:
    void OnStatistics(const std::string& key);
    void SetMarkerComponents(const engine::SceneObject& root);
    void Show(const std::string& uid, bool shown);

    std::map<std::string, std::vector<std::pair<std::string /*uid*/, bool /*shown*/>>> _events;  // by their keys
    std::vector<engine::Ref<TextMarkerComponent>> _components;
    std::map<std::string, bool> _pending;  // by their uids
};

}  // namespace markers
