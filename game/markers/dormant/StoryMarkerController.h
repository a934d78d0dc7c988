#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace engine {
class Transform;
class World;
}  // namespace engine
namespace framework {
struct ILocalization;
}

namespace markers {

class MarkerSettingsData;
class StoryMarkerView;

struct StoryMarkerControllerNeeds {
    using FromContainer = void;
    engine::World& _world;
    engine::Container& _container;
    StoryMarkerView& _storyMarkerView;  // the look
    MarkerSettingsData& _markerSettingsData;
    framework::ILocalization& _localization;
};

// Makes story cards, keeps their texts in the player's language, and holds each over its place while he is near.
class StoryMarkerController final : public engine::Implements<engine::IInitializable>, StoryMarkerControllerNeeds {
public:
    explicit StoryMarkerController(StoryMarkerControllerNeeds needs) : StoryMarkerControllerNeeds(needs) {}
    void Initialize() override;

    StoryMarkerView& Create(const std::string& key, engine::Callback<> onClick, engine::Transform& anchor);
    void Show(StoryMarkerView& card);  // each frame

private:
    void SetText(StoryMarkerView& card) const;
    std::vector<engine::Ref<StoryMarkerView>> _markers;
};

}  // namespace markers
