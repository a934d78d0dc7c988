#pragma once
#include "engine/scene/World.h"

#include <string>
#include <vector>

namespace quests {

// Which of several points with one uid the player is led to: the nearest, or the first among its siblings. Any that is
// nearer than 100 m goes before the latter.
ENUM(EQuestPointCompare, DistanceToPlayer = 0, HierarchyOrder = 100)

// What the player can be led to.
class QuestPoint final : public engine::Component {
public:
    FIELDS(_uid, CompareType, Comparable)
    const std::string& Uid() const { return _uid; }
    void SetUid(std::string uid);
    const engine::SceneObject& Compared() const { return Comparable ? *Comparable : Object(); }

    EQuestPointCompare CompareType = EQuestPointCompare::DistanceToPlayer;
    engine::Ref<engine::SceneObject> Comparable;  // what is compared; without one, its own object

private:
    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;
    std::string _uid;
};

// All points that have been there to see.
class CollectorQuestPoints final : public engine::System {
public:
    using System::System;
    void Add(QuestPoint& point);
    void Remove(QuestPoint& point);
    std::vector<QuestPoint*> GetAll(const std::string& uid) const;  // that are there now, in the order of their coming
    engine::Signal<> Changed;                                       // one came, went, or is no longer to be seen

private:
    std::vector<engine::Ref<QuestPoint>> _points;
};

}  // namespace quests
