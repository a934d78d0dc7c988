#include "game/quests/boards/QuestBoard.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Date.h"

namespace quests {

void QuestBoardComponent::ShowPaper(int count) {
    for (int i = 0; i < std::ssize(_papers); ++i) _papers[i]->SetActive(i < count);
}
void QuestBoardComponent::Listen(engine::Callback<> onClick) {
    Object().SetActive(true);
    _onClick = std::move(onClick);
}
void QuestBoardComponent::UnListen() {
    Object().SetActive(false);
    _onClick = {};
}
void QuestBoardComponent::Click(bool) { _onClick(); }

void ClockOnBoard::Update() {
    const engine::Date now = engine::Date::Of(_clock->LocalTicks());
    const int minute = now.Hour % 12 * 60 + now.Minute;
    if (std::exchange(_lastMinute, minute) == minute) return;
    const auto turn = [](engine::Transform& hand, float share) { hand.SetLocalEulerAngles({0, 0, 360 * share}); };
    turn(*_hourHand, float(now.Hour % 12) / 12);
    turn(*_minuteHand, float(now.Minute) / 60);
}

}  // namespace quests

COMPONENT(quests::QuestBoardComponent)
COMPONENT(quests::ClockOnBoard)
