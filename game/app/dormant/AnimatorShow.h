#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
}
namespace framework {
class ObserverManager;
}

namespace app {

// Shows itself while one of its quests is the one that began last.
class AnimatorShow final : public engine::Component {
public:
    void Inject(framework::ObserverManager& observerManager) { _observerManager = &observerManager; }
    FIELDS(Uids)
    std::vector<std::string> Uids;

private:
    void Start() override;
    void OnEnable() override;
    void OnQuest(const std::string& uid);

    framework::ObserverManager* _observerManager = nullptr;
    engine::Ref<engine::Animator> _animator;
    std::shared_ptr<const void> _state;  // "QuestStartUid"
    bool _show = false;
};

}  // namespace app
