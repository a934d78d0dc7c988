#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <string>

namespace app {
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Group;
class Later;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace world {

class LocationZones;

// The name of an area, shown in large letters for a moment.
class AreaNameView final : public engine::Component {
public:
    FIELDS(_name, _group)
    void Show(const std::string& name);

private:
    void Awake() override;
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::Group> _group;
};

struct AreaNameManagerNeeds {
    using FromContainer = void;
    LocationZones& _zones;
    framework::LocalizationManager& _localization;
    app::StatisticsHappened& _happened;
    engine::Later& _later;
};

// Shows the name of an area when the player has flown there.
class AreaNameManager final : public engine::Implements<>, AreaNameManagerNeeds {
public:
    AreaNameManager(AreaNameView* view, AreaNameManagerNeeds needs);

private:
    void Arrive(const std::string& zone);
    const engine::Ref<AreaNameView> _view;
    std::string _zone;  // the last one
};

}  // namespace world
