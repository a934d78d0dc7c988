#pragma once
#include "engine/animation/Animator.h"

namespace ui {

// Rides on the state that opens a window: who taps before that is over would miss what he is shown.
class AnimatorStateActionOnExit final : public engine::StateBehaviour {
public:
    FIELDS_AFTER(engine::StateBehaviour)
    static void Listen(engine::Animator* animator, engine::Callback<> action);  // at once where no state carries one
};

}  // namespace ui
