#include "game/quests/points/ShowQuestPoint.h"

#include "engine/container/Service.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace quests {

ShowQuestPoint::ShowQuestPoint(ShowQuestPointNeeds needs) : ShowQuestPointNeeds(needs) {
    _points.Changed.Listen(this, [this] { _hasChanged = true; });
    _locationTrack.Listen(this, [this](const std::string&) { _hasChanged = true; });
    _mapLocationCreated.Listen(this, [this](const std::string&, engine::SceneObject&) { _hasChanged = true; });
    _stopFollow.Listen(this, [this] {  // what somebody else has led to in between
        if (std::exchange(_isFollowing, false)) _hasChanged = true;
    });
}

// --- What is asked for ---

void ShowQuestPoint::Ask(FinderQuestPointValue value, bool shows) {
    std::erase_if(_awaitingList, [&](const Request& request) {
        return request.Uid == value.Uid && request.Quest == value.Quest && request.Shows == shows;
    });
    _awaitingList.push_back({std::move(value), shows, {}});
    Search();
}
void ShowQuestPoint::ShowPointer(QuestPoint& point) {
    StopShow("");
    _awaitingList.push_back({{.Uid = point.Uid()}, true, &point});
    Search();
}
void ShowQuestPoint::StopShow(const std::string& quest) {
    std::erase_if(_awaitingList, [&](const Request& request) { return request.Quest == quest; });
    _hasChanged = true;
}

// --- What is there ---

void ShowQuestPoint::Tick() {
    if (_hasChanged) Search();
}
void ShowQuestPoint::Search() {
    _hasChanged = false;
    for (const Request& request : std::vector(_awaitingList)) {
        QuestPoint* point = request.Answer ? Find(request) : nullptr;
        if (!point) continue;
        const auto waiting = std::ranges::find(_awaitingList, request.Answer, &Request::Answer);
        if (waiting == _awaitingList.end()) continue;  // an answer before this one has ended it
        if (waiting->Shows)
            waiting->Answer = {};
        else
            _awaitingList.erase(waiting);
        request.Answer(*point);
    }
    Follow();
}
QuestPoint* ShowQuestPoint::Find(const Request& request) const {
    const std::vector<QuestPoint*> seen = _points.GetAll(request.Uid);
    if (request.Point) return std::ranges::count(seen, request.Point.Get()) ? request.Point.Get() : nullptr;
    if (!seen.empty()) return seen.front();
    if (!request.Shows)
        for (QuestPoint* point : _world.FindAll<QuestPoint>(engine::Inactive::Include))
            if (point->Uid() == request.Uid) return point;
    return nullptr;
}

// --- The one that is shown ---

void ShowQuestPoint::Follow() {
    enum { Tracking, TrackedQuest, OfLesson };
    const std::string& tracked = QuestTrackManager::CurrentQuest;
    QuestPoint* best = nullptr;
    engine::Callback<> onClick;
    int bestRank = -1;
    for (const Request& request : _awaitingList) {
        const bool isLesson = request.Quest == Lesson;
        if (!request.Quest.empty() && !isLesson && request.Quest != tracked) continue;
        QuestPoint* point = request.Shows ? Find(request) : nullptr;
        if (!point) continue;
        const int rank = isLesson ? OfLesson : request.Quest.empty() ? Tracking : TrackedQuest;
        if (rank > bestRank) {
            if (point != best || request.OnMarkerClick) onClick = request.OnMarkerClick;
            best = point;
            bestRank = rank;
        } else if (point == best && !onClick) {
            onClick = request.OnMarkerClick;
        }
    }
    // What he is to do lies elsewhere, without a place on his raft: on foot he has to go back up first.
    const std::string& place = QuestTrackManager::CurrentLocation;
    const bool isLed = !place.empty() || !QuestTrackManager::CurrentTrack->empty();
    if (!best && isLed && place != *world::MapLocationManager::CurrentLocation)
        for (QuestPoint* portal : _points.GetAll("Portal")) best = portal;
    engine::SceneObject* object = best ? &best->Object() : nullptr;
    if (object ? _isFollowing && _followed == object && _onClick == onClick : !_isFollowing) return;
    _followed = object;
    _onClick = onClick;
    _isFollowing = object;
    if (object)
        _follow.Fire(*object, onClick);
    else
        _stopFollow.Fire();
}

}  // namespace quests

SERVICE(quests::ShowQuestPoint)
