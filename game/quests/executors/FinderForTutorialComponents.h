#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <map>
#include <string>

namespace quests {

// Something in the world that a quest looks for.
struct TutorialComponent final : engine::Component {
    std::string Uid;
    FIELDS(Uid)
};

// Answers once such a thing is there.
class FinderForTutorialComponents final : public engine::Implements<engine::ITickable> {
public:
    explicit FinderForTutorialComponents(engine::World& world) : _world(world) {}
    void SetMarkerWait(const std::string& uid, engine::Callback<TutorialComponent&> answer);
    void RemoveMarkerWait(const std::string& uid) { _waits.erase(uid); }
    void Tick() override;

private:
    void Search();
    engine::World& _world;
    std::map<std::string, engine::Callback<TutorialComponent&>> _waits;
    int _frames = 0;
};

}  // namespace quests
