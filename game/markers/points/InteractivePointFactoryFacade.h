#pragma once
#include "engine/container/Container.h"

namespace app {
class ResourceManager;
}
namespace engine {
class Resources;
class SceneObject;
}  // namespace engine

namespace markers {

class APointPanel;
class InteractivePointComponent;
class InteractivePointsData;
class InteractiveTarget;
struct InteractivePoint;

struct InteractivePointFactoryFacadeNeeds {
    using FromContainer = void;
    engine::Container& _container;
    engine::Resources& _resources;
    app::ResourceManager& _prefabs;
    InteractivePointsData& _data;
};

// Makes points and their panels from the templates that the table names.
class InteractivePointFactoryFacade final : public engine::Implements<>, InteractivePointFactoryFacadeNeeds {
public:
    explicit InteractivePointFactoryFacade(InteractivePointFactoryFacadeNeeds needs)
        : InteractivePointFactoryFacadeNeeds(needs) {}
    InteractivePointComponent* Create(const InteractivePoint& point, InteractiveTarget& target);
    // Makes another panel for the point. None, and a line in the log, if no template is of its kind.
    APointPanel* CreatePanel(InteractivePointComponent& widget, engine::SceneObject& parent);
};

}  // namespace markers
