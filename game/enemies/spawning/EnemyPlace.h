#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace enemies {

// The place where an enemy lives. A QuestPoint or IndependentEnemyForQuest of the place is passed on to him.
class EnemyPlace : public engine::Component {
public:
    FIELDS(EnemyUid, ApplyRandomRotation, ApplyDownPosition)
    std::string EnemyUid = "Snake";
    bool ApplyRandomRotation = true;
    bool ApplyDownPosition = true;  // onto the ground below
    int EnemyInstanceId = 0;        // the object that was made here last
};

// The place of an enemy who walks a round: along the targets that have the name of his route.
class EnemyWithWaypointsPlace final : public EnemyPlace {
public:
    FIELDS_AFTER(EnemyPlace, Unique)
    std::string Unique;
};

// The place of an enemy who walks about between points around it.
class EnemyWithRandomWaypointsPlace final : public EnemyPlace {
public:
    FIELDS_AFTER(EnemyPlace, Unique, MaxRadius, MaxPoints)
    std::string Unique;
    float MaxRadius = 50;
    int MaxPoints = 10;
};

}  // namespace enemies
