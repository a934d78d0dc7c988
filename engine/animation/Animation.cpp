/*
 * Enabled components enlist themselves by phase, and each frame walks the phases in order; Layout
 * then runs those that are not yet posed. Disabling leaves a null, so indices hold during a walk,
 * and Animate erases it before the next one.
 */
#include "engine/animation/Animation.h"

#include "engine/container/Container.h"
#include "engine/scene/Guard.h"
#include "engine/time/Clock.h"

namespace engine {

void Animated::OnEnable() {
    _posed = false;
    GetWorld().Get<Animation>()._animated[static_cast<int>(_phase)].push_back(this);
}

void Animated::OnDisable() {
    auto& all = GetWorld().Get<Animation>()._animated[static_cast<int>(_phase)];
    std::replace(all.begin(), all.end(), this, static_cast<Animated*>(nullptr));
}

void Animation::Run(Animated& animated, float seconds) {
    animated._posed = true;
    Guarded(animated, "Animate", [&] { animated.Animate(seconds); });
}

void Animation::Animate() {
    const float seconds = GetWorld().GetClock().Delta();
    for (auto& all : _animated) {
        std::erase(all, nullptr);
        // The first run after enabling gets 0 seconds, so time starts with the following frame.
        for (std::size_t i = 0; i < all.size(); ++i)  // it may grow meanwhile
            if (all[i]) Run(*all[i], all[i]->_posed ? seconds : 0);
    }
}

void Animation::Layout() {
    for (auto& all : _animated)
        for (std::size_t i = 0; i < all.size(); ++i)
            if (all[i] && !all[i]->_posed) Run(*all[i], 0);
}

}  // namespace engine

SYSTEM(engine::Animation)
