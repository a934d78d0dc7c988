#pragma once
#include "engine/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/quests/points/IShowQuestPoint.h"

#include <vector>

namespace markers {
struct RoundPointerFollowWithClick;
struct RoundPointerStopFollow;
}  // namespace markers
namespace world {
struct MapLocationCreated;
}

namespace quests {

class CollectorQuestPoints;
struct LocationTrackSignal;

struct ShowQuestPointNeeds {
    using FromContainer = void;
    engine::World& _world;
    CollectorQuestPoints& _points;
    LocationTrackSignal& _locationTrack;
    markers::RoundPointerFollowWithClick& _follow;
    markers::RoundPointerStopFollow& _stopFollow;
    world::MapLocationCreated& _mapLocationCreated;
};

class ShowQuestPoint final : public engine::Implements<IShowQuestPoint, engine::ITickable>, ShowQuestPointNeeds {
public:
    explicit ShowQuestPoint(ShowQuestPointNeeds needs);
    void FindAndShowPointer(FinderQuestPointValue value) override { Ask(std::move(value), true); }
    void FindPointer(FinderQuestPointValue value) override { Ask(std::move(value), false); }
    void ShowPointer(QuestPoint& point) override;
    void StopShow(const std::string& quest) override;
    void Tick() override;

private:
    struct Request : FinderQuestPointValue {
        bool Shows = false;
        engine::Ref<QuestPoint> Point;  // only this one
    };
    void Ask(FinderQuestPointValue value, bool shows);
    void Search();
    QuestPoint* Find(const Request& request) const;
    void Follow();
    std::vector<Request> _awaitingList;
    engine::Ref<engine::SceneObject> _followed;
    engine::Callback<> _onClick;
    bool _isFollowing = false, _hasChanged = false;
};

}  // namespace quests
