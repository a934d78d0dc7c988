#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace enemies {

// Where an enemy lives. A QuestPoint or IndependentEnemyForQuest beside it becomes his.
class EnemyPlace : public engine::Component {
public:
    FIELDS(EnemyUid, ApplyRandomRotation, ApplyDownPosition)
    std::string EnemyUid = "Snake";
    bool ApplyRandomRotation = true;
    bool ApplyDownPosition = true;  // onto the ground below
    int EnemyInstanceId = 0;        // the object that was made here last
};

// He walks along the targets with this route's name.
class EnemyWithWaypointsPlace final : public EnemyPlace {
public:
    FIELDS_AFTER(EnemyPlace, Unique)
    std::string Unique;
};

// He walks about, to points around his place.
class EnemyWithRandomWaypointsPlace final : public EnemyPlace {
public:
    FIELDS_AFTER(EnemyPlace, Unique, MaxRadius, MaxPoints)
    std::string Unique;
    float MaxRadius = 50;
    int MaxPoints = 10;
};

}  // namespace enemies
