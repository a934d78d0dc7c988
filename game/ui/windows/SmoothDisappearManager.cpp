#include "game/ui/windows/SmoothDisappearManager.h"

#include "engine/gui/Canvas.h"
#include "engine/time/Tween.h"
#include "game/ui/windows/IWindowManager.h"

namespace ui {

void SmoothDisappearManager::Hide() {
    for (IWantSmoothDisappear* window : _objToDisappear) {
        engine::Component* view = window->GetView();
        auto* group = view ? view->Get<engine::Group>() : nullptr;
        if (!group) continue;
        _tweens.Kill(group);
        group->SetAlpha(0);
    }
}
void SmoothDisappearManager::Disappear(bool isDisappear) {
    for (IWantSmoothDisappear* window : _objToDisappear)
        if (engine::Component* view = window->GetView())
            if (auto* group = view->Get<engine::Group>()) Show(*group, isDisappear);
}

void SmoothDisappearManager::Show(engine::Group& group, bool isDisappear) {
    _tweens.Kill(&group);
    _tweens.Fade(group, isDisappear ? 0 : 1, isDisappear ? 2.5f : 1.5f);
}

}  // namespace ui

SERVICE(ui::SmoothDisappearManager)
