#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace markers {
class SceneMarkerSystem;
}

namespace loot {

class InteractionObjectComponent;
class InteractionObjectsModel;
struct InteractionSignal;
enum class InteractionAction;

// Tells the story when the player comes into an area, as often as its row says. With each visit to a place they begin
// anew.
class InteractionManager final : public engine::Implements<> {
public:
    InteractionManager(InteractionSignal& signal, InteractionObjectsModel& model, app::StatisticsAdd& statisticsAdd,
                       markers::SceneMarkerSystem& markers);
    const std::vector<engine::Ref<InteractionObjectComponent>>& MyComponents() const { return _myComponents; }

private:
    void OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action);
    void OnEnterArea(InteractionObjectComponent& component);
    void Forget(InteractionObjectComponent& component);
    InteractionObjectsModel& _model;
    app::StatisticsAdd& _statisticsAdd;
    markers::SceneMarkerSystem& _markers;
    std::vector<engine::Ref<InteractionObjectComponent>> _myComponents;  // born, and not done yet
};

}  // namespace loot
