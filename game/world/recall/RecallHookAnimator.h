#pragma once
#include "engine/scene/Component.h"
#include "game/actions/arms/IToolAnimator.h"

#include <string>

namespace engine {
class Animator;
}

namespace actions {

// On the hook in the hands: it glows when the portal comes.
class RecallHookAnimator final : public engine::Component, public IToolAnimator {
public:
    FIELDS(_crystalTrigger, _animator)
    OPERATIONS(OnComplete)
    void Animate(engine::Callback<> onComplete) override;
    void OnComplete() { std::exchange(_onComplete, {})(); }

private:
    std::string _crystalTrigger = "Recall";
    engine::Ref<engine::Animator> _animator;
    engine::Callback<> _onComplete;
};

}  // namespace actions
