#pragma once
// What many executors do.

#include "engine/container/Container.h"
#include "game/quests/executors/ITutorialExe.h"

#include <optional>

namespace engine {
class SceneObject;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
}  // namespace world

namespace quests {

class FinderInteractionObjects;
struct IShowQuestPoint;

// Shows a sign or an area as long as the quest runs.
class AExeWithObjectEnable : public engine::Implements<ITutorialExe> {
public:
    AExeWithObjectEnable(FinderInteractionObjects& finder, std::string quest, std::string objectForFind)
        : _finder(finder), _quest(std::move(quest)), _objectForFind(std::move(objectForFind)) {}
    std::string Quest() const final { return _quest; }
    void StartQuest(const FullInfoQuest& quest) override;
    void EndQuest() override;

private:
    FinderInteractionObjects& _finder;
    const std::string _quest, _objectForFind;
};

// Does something where the player walks: in one place, at each visit while the quest runs.
struct AExeInPlaceNeeds {
    using FromContainer = void;
    world::MapLocationCreated& _created;
    world::DownToSurface& _downToSurface;
};
class AExeInPlace : public engine::Implements<ITutorialExe> {
public:
    AExeInPlace(AExeInPlaceNeeds needs, std::string quest, const std::string& location);
    std::string Quest() const final { return _quest; }
    void StartQuest(const FullInfoQuest& quest) override;
    void EndQuest() override { _running.reset(); }

protected:
    virtual void Arrive(engine::SceneObject& place) = 0;
    const std::optional<FullInfoQuest>& Running() const { return _running; }
    bool IsStepOpen(int step) const { return _running && !_running->SaveValue->Remaining.at(step).IsDone(); }
    engine::SceneObject* Place() const;  // none while he is elsewhere

private:
    const std::string _quest;
    std::optional<FullInfoQuest> _running;
    engine::Ref<engine::SceneObject> _place;
};

// Leads to a point while one of its steps is the next. A tap on the mark there does the rest of the way.
class APointerExe : public engine::Implements<ITutorialExeBySteps> {
public:
    APointerExe(IShowQuestPoint& points, std::string quest, int start, int end, std::string point)
        : _points(points), _quest(std::move(quest)), _start(start), _end(end), _point(std::move(point)) {}
    std::string Quest() const final { return _quest; }
    int StartStepIndex() const final { return _start; }
    int EndStepIndex() const final { return _end; }
    void StartStep(const FullInfoQuest& quest) override;
    void EndStep() override;

protected:
    virtual void OnMarkerClick() {}
    virtual bool IsTapped() const { return true; }  // the mark there does something
    void LeadTo(const std::string& point);

private:
    IShowQuestPoint& _points;
    const std::string _quest;
    const int _start, _end;
    const std::string _point;
};

}  // namespace quests
