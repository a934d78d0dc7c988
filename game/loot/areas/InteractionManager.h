#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"

#include <map>
#include <vector>

namespace app {
class Opening;
struct StatisticsAdd;
}  // namespace app
namespace markers {
class SceneMarkerSystem;
}
namespace ui {
struct AlertsShow;
class WindowsController;
}  // namespace ui

namespace loot {

struct EventsByRules;
enum class InteractionAction;
class InteractionObjectComponent;
class InteractionObjectsModel;
struct InteractionSignal;

// What changes hands at an object.
struct InteractionTrade {
    std::vector<items::ItemForAdd> Wanted, Offered;
    static InteractionTrade Of(const EventsByRules& step);
};

struct InteractionManagerNeeds {
    using FromContainer = void;
    InteractionSignal& _signal;
    InteractionObjectsModel& _model;
    app::StatisticsAdd& _statisticsAdd;
    markers::SceneMarkerSystem& _markers;
    ui::AlertsShow& _alertsShow;
    ui::WindowsController& _windows;
    app::Opening* _opening;
};

// Leads the player through the steps of certain objects. Areas tell the story when he comes, as often as their row says;
// what carries a marker gives, takes, tells or opens at a tap. With each visit to a place they begin anew.
class InteractionManager final : public engine::Implements<engine::ITickable>, InteractionManagerNeeds {
public:
    explicit InteractionManager(InteractionManagerNeeds needs);
    const std::vector<engine::Ref<InteractionObjectComponent>>& MyComponents() const { return _myComponents; }

    // A full marker, or a dot that is seen from everywhere; it comes as soon as the object is there.
    void CreateMarker(const std::string& uid, bool isOrdinary) { _markersForChange[uid] = isOrdinary; }
    void OnMarkerClick(InteractionObjectComponent& component);

    InteractionObjectComponent* CurrentObject() const { return _currentObject.Get(); }  // touched last
    const EventsByRules* GetCurrentEvent() const;                                       // none when it is done
    void FinishTrade(const InteractionTrade& trade);

private:
    void Tick() override;
    void OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action);
    void OnEnterArea(InteractionObjectComponent& component);
    void Mark(InteractionObjectComponent& component, bool isOrdinary);
    void Tell(const std::string& key);
    void NextStep();
    void Forget(InteractionObjectComponent& component);

    std::vector<engine::Ref<InteractionObjectComponent>> _myComponents;  // born, and not done yet
    engine::Ref<InteractionObjectComponent> _currentObject;
    std::map<std::string, bool> _markersForChange;
};

}  // namespace loot
