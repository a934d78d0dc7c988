#include "game/quests/points/ShowMultipleQuestPoints.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/quests/points/QuestPoint.h"

#include <algorithm>
#include <cmath>

namespace quests {

ShowMultipleQuestPoints::ShowMultipleQuestPoints(IShowQuestPoint& showQuestPoint, CollectorQuestPoints& points,
                                                 actions::Movement& player)
    : _showQuestPoint(showQuestPoint), _points(points), _player(&player) {
    _points.Changed.Listen(this, &ShowMultipleQuestPoints::OnChange);
}

void ShowMultipleQuestPoints::Show(const std::string& uid) {
    Stop();
    _currentShowUid = uid;
    OnChange();
}
void ShowMultipleQuestPoints::Stop() {
    _currentShowUid.clear();
    _currentPoint = nullptr;
    _showQuestPoint.StopShow();
}

void ShowMultipleQuestPoints::OnChange() {
    if (!_currentShowUid.empty()) LeadTo(FindBest());
}
// He walks past others. Only one that is clearly nearer takes over: between two alike the mark would jump to and fro.
void ShowMultipleQuestPoints::Tick() {
    constexpr float share = 0.7f;
    if (_currentShowUid.empty() || !_currentPoint) return;
    QuestPoint* best = FindBest();
    if (best && GetValue(*best) < share * GetValue(*_currentPoint)) LeadTo(best);
}
QuestPoint* ShowMultipleQuestPoints::FindBest() const {
    const std::vector<QuestPoint*> points = _points.GetAll(_currentShowUid);
    const auto best = std::ranges::min_element(points, {}, [this](QuestPoint* point) { return GetValue(*point); });
    return best == points.end() ? nullptr : *best;
}
void ShowMultipleQuestPoints::LeadTo(QuestPoint* next) {
    if (next == _currentPoint.Get()) return;
    _currentPoint = next;
    if (next) _showQuestPoint.ShowPointer(*next);
}
float ShowMultipleQuestPoints::GetValue(const QuestPoint& point) const {
    const engine::SceneObject& compared = point.Compared();
    const float kind = static_cast<float>(point.CompareType);
    if (point.CompareType == EQuestPointCompare::HierarchyOrder)
        return kind + static_cast<float>(compared.GetTransform().SiblingIndex());
    if (!_player) return kind;
    constexpr float storey = 5, roundabout = 6;  // what lies higher is far to walk to, if he gets there at all
    const engine::Vector3 way = compared.GetTransform().Position() - _player->Position();
    return kind + std::hypot(way.x, way.z, std::max(0.f, std::abs(way.y) - storey) * roundabout);
}

}  // namespace quests

SERVICE(quests::ShowMultipleQuestPoints)
