#pragma once
#include "engine/container/Container.h"
#include "game/quests/points/IShowQuestPoint.h"

namespace actions {
class Movement;
}

namespace quests {

class CollectorQuestPoints;

class ShowMultipleQuestPoints final : public engine::Implements<IShowMultipleQuestPoints, engine::ITickable> {
public:
    ShowMultipleQuestPoints(IShowQuestPoint& showQuestPoint, CollectorQuestPoints& points, actions::Movement& player);
    bool HasTrack() const override { return !_currentShowUid.empty(); }
    void Show(const std::string& uid) override;
    void Stop() override;
    void Tick() override;

private:
    void OnChange();
    QuestPoint* FindBest() const;
    void LeadTo(QuestPoint* next);
    float GetValue(const QuestPoint& point) const;
    IShowQuestPoint& _showQuestPoint;
    CollectorQuestPoints& _points;
    const engine::Ref<actions::Movement> _player;
    std::string _currentShowUid;
    engine::Ref<QuestPoint> _currentPoint;
};

}  // namespace quests
