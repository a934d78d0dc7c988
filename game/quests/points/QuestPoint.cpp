#include "game/quests/points/QuestPoint.h"

#include "engine/container/Container.h"
#include "engine/scene/ComponentType.h"

namespace quests {

void QuestPoint::SetUid(std::string uid) {
    _uid = std::move(uid);
    if (Running()) GetWorld().Get<CollectorQuestPoints>().Changed.Fire();
}
void QuestPoint::Awake() { GetWorld().Get<CollectorQuestPoints>().Add(*this); }
void QuestPoint::OnEnable() { GetWorld().Get<CollectorQuestPoints>().Changed.Fire(); }
void QuestPoint::OnDisable() { GetWorld().Get<CollectorQuestPoints>().Changed.Fire(); }
void QuestPoint::OnDestroy() { GetWorld().Get<CollectorQuestPoints>().Remove(*this); }

void CollectorQuestPoints::Add(QuestPoint& point) { _points.emplace_back(&point); }
void CollectorQuestPoints::Remove(QuestPoint& point) {
    std::erase(_points, &point);
    Changed.Fire();
}
std::vector<QuestPoint*> CollectorQuestPoints::GetAll(const std::string& uid) const {
    std::vector<QuestPoint*> found;
    for (const auto& point : _points)
        if (point && point->Running() && !point->Dying() && point->Uid() == uid) found.push_back(point.Get());
    return found;
}

}  // namespace quests

COMPONENT(quests::QuestPoint)
SYSTEM(quests::CollectorQuestPoints)
