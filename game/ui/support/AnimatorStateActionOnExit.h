#pragma once
#include "engine/animation/Animator.h"

namespace ui {

// Lies on the animation that opens a window, and tells when it has ended. Only then do the window's buttons listen: an
// early tap would close it unread.
class AnimatorStateActionOnExit final : public engine::StateBehaviour {
public:
    FIELDS_AFTER(engine::StateBehaviour)
    // If no animation of the window has one, `action` is called at once.
    static void Listen(engine::Animator* animator, engine::Callback<> action);
};

}  // namespace ui
