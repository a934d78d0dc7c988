#include "game/quests/scenery/QuestScenery.h"

#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"

namespace quests {

void TutorialSmoke::Show(bool on) {
    if (auto* smoke = Object().GetBelow<engine::Particles>()) on ? smoke->Play() : smoke->Stop();
}
void HelpTutorialDropContainers::ShowArrow(bool on) const {
    if (auto* arrow = Object().GetBelow<JumpingArrow>(engine::Inactive::Include)) arrow->Object().SetActive(on);
}
void OpenBigDoors::Open() {
    constexpr float seconds = 1.5f;
    for (std::size_t i = 0; i < _doors.size() && i < _angles.size(); ++i)
        GetWorld()
            .Get<engine::Tweens>()
            .TurnLocal(*_doors[i], engine::Quaternion::Euler(0, _angles[i], 0), seconds)
            .SetEase(engine::Ease::Linear);
}

}  // namespace quests

COMPONENT(quests::TutorialSmoke)
COMPONENT(quests::JumpingArrow)
COMPONENT(quests::HelpTutorialDropContainers)
COMPONENT(quests::QuestEnemyPlace)
COMPONENT(quests::OpenBigDoors)
