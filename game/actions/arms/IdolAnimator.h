#pragma once
#include "engine/scene/Component.h"
#include "game/actions/arms/IToolAnimator.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
}

namespace actions {

// On an idol in the hands. Its own animation tells when it opens.
class IdolAnimator final : public engine::Component, public IToolAnimator {
public:
    FIELDS(_openTrigger, _animator, _additionalGhosts)
    OPERATIONS(OnOpen)
    void ShowGhosts(int idols);  // around the idol, one for each of the other idols
    void Animate(engine::Callback<> onOpen) override;
    void OnOpen() { std::exchange(_onOpen, {})(); }

private:
    std::string _openTrigger = "Idol";
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<engine::SceneObject>> _additionalGhosts;
    engine::Callback<> _onOpen;
};

}  // namespace actions
