#include "game/quests/executors/FinderForTutorialComponents.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"

namespace quests {

void FinderForTutorialComponents::SetMarkerWait(const std::string& uid, engine::Callback<TutorialComponent&> answer) {
    _waits[uid] = std::move(answer);
    Search();
}
void FinderForTutorialComponents::Tick() {
    constexpr int period = 15;
    if (_waits.empty() || ++_frames < period) return;
    _frames = 0;
    Search();
}
void FinderForTutorialComponents::Search() {
    for (TutorialComponent* found : _world.FindAll<TutorialComponent>())
        if (const auto wait = _waits.extract(found->Uid)) wait.mapped()(*found);
}

}  // namespace quests

COMPONENT(quests::TutorialComponent)
SERVICE(quests::FinderForTutorialComponents)
