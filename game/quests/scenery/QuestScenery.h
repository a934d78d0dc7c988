#pragma once
// What stands in places for the sake of quests.

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace quests {

// Smoke that rises as long as a quest wants it (FinderInteractionObjects).
class TutorialSmoke final : public engine::Component {
public:
    std::string Uid;
    FIELDS(Uid)
    void Show(bool on);
};

// An arrow that hops over what is to be found.
struct JumpingArrow final : engine::Component {
    int Index = 0;
    FIELDS(Index)
};

// A wreck. It holds something while the quest runs that searches it.
class HelpTutorialDropContainers final : public engine::Component {
public:
    bool IsFriend = false;  // somebody lies there
    FIELDS(IsFriend)
    void ShowArrow(bool on) const;
};

// Where somebody appears when a quest wants him.
struct QuestEnemyPlace final : engine::Component {
    std::string QuestName, EnemyUid;
    FIELDS(QuestName, EnemyUid)
};

class OpenBigDoors final : public engine::Component {
public:
    FIELDS(_doors, _angles)
    void Open();

private:
    std::vector<engine::Ref<engine::Transform>> _doors;
    std::vector<float> _angles;  // of each, once it stands open
};

}  // namespace quests
