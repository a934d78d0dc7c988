#pragma once
// A board in the yard: a sheet for each daily quest, and a clock. Whoever uses it gets the journal's daily tab.

#include "engine/scene/Component.h"
#include "game/markers/scene/IClick.h"

#include <vector>

namespace engine {
class Clock;
}

namespace quests {

class QuestBoardComponent final : public engine::Component, public markers::IClick {
public:
    FIELDS(_papers)
    void ShowPaper(int count);  // as many as there are
    void Listen(engine::Callback<> onClick);
    void UnListen();  // then it can't be used
    void Click(bool always) override;

private:
    std::vector<engine::Ref<engine::SceneObject>> _papers;
    engine::Callback<> _onClick;
};

// The board's clock, which tells the device's time.
class ClockOnBoard final : public engine::Component {
public:
    void Inject(engine::Clock& clock) { _clock = &clock; }
    FIELDS(_hourHand, _minuteHand)

private:
    void Update() override;
    engine::Ref<engine::Transform> _hourHand, _minuteHand;
    int _lastMinute = -1;  // of the day
    engine::Clock* _clock = nullptr;
};

}  // namespace quests
