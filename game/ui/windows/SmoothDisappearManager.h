#pragma once
#include "engine/container/Service.h"

namespace engine {
class Group;
class Tweens;
}  // namespace engine

namespace ui {

struct IWantSmoothDisappear;

// Fades the HUD out, and in again, for windows that want the screen to themselves.
class SmoothDisappearManager final : public engine::Implements<> {
public:
    SmoothDisappearManager(engine::All<IWantSmoothDisappear> objToDisappear, engine::Tweens& tweens)
        : _objToDisappear(std::move(objToDisappear)), _tweens(tweens) {}
    void Disappear(bool isDisappear);
    void Hide();  // at once
    void Show(engine::Group& group, bool isDisappear);

private:
    const std::vector<IWantSmoothDisappear*> _objToDisappear;
    engine::Tweens& _tweens;
};

}  // namespace ui
