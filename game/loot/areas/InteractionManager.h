#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"

#include <cstdint>
#include <map>
#include <vector>

namespace actions {
class Movement;
}
namespace app {
class Opening;
struct AutoMove;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Clock;
}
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

// What the player gives and gets at an object.
struct InteractionTrade {
    std::vector<items::ItemForAdd> Wanted, Offered;
    int Steps = 1;  // how many of the object's steps that are, done at once
    void Repeat(int times);
    static InteractionTrade Of(const EventsByRules& step);
};

// How much of an object that refills is used up, and since when.
struct InteractionUse {
    std::string Uid;
    int Steps = 0;
    std::int64_t Since = 0;  // local ticks
    FIELDS(Uid, Steps, Since)
    bool operator==(const InteractionUse&) const = default;
};

struct InteractionManagerNeeds {
    using FromContainer = void;
    InteractionSignal& _signal;
    InteractionObjectsModel& _model;
    app::SavedRecord<std::vector<InteractionUse>, "interaction.uses"> _uses;
    engine::Clock& _clock;
    actions::Movement& _player;
    app::AutoMove& _autoMove;
    app::StatisticsAdd& _statisticsAdd;
    markers::SceneMarkerSystem& _markers;
    ui::AlertsShow& _alertsShow;
    ui::WindowsController& _windows;
    app::Opening* _opening;
};

// Leads the player through the steps of certain objects. Areas tell the story when he comes, as often as their row
// says; what carries a marker gives, takes, tells or opens at a tap, once he has walked up to it. With each visit to a
// place they begin anew, but for those that need time to refill.
class InteractionManager final : public engine::Implements<engine::ITickable>, InteractionManagerNeeds {
public:
    explicit InteractionManager(InteractionManagerNeeds needs);
    const std::vector<engine::Ref<InteractionObjectComponent>>& MyComponents() const { return _myComponents; }

    // A full marker, or a dot that is seen from everywhere; it comes as soon as the object is there.
    void CreateMarker(const std::string& uid, bool isOrdinary) { _markersForChange[uid] = isOrdinary; }
    void OnMarkerClick(InteractionObjectComponent& component);

    InteractionObjectComponent* CurrentObject() const { return _currentObject.Get(); }  // touched last
    const EventsByRules* GetCurrentEvent() const;                                       // none when it is done
    int StepsLeft() const;  // how many are left that are like the current one
    void FinishTrade(const InteractionTrade& trade);

private:
    void Tick() override;
    void OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action);
    void OnEnterArea(InteractionObjectComponent& component);
    void Run(InteractionObjectComponent& component);
    void Refill();
    void Mark(InteractionObjectComponent& component, bool isOrdinary);
    bool IsSpent(const InteractionObjectComponent& component) const;
    void Tell(const std::string& key);
    void NextStep(int steps = 1);
    void Forget(InteractionObjectComponent& component);

    std::vector<engine::Ref<InteractionObjectComponent>> _myComponents;  // born, and not done yet
    engine::Ref<InteractionObjectComponent> _currentObject;
    std::map<std::string, bool> _markersForChange;
};

}  // namespace loot
