#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <utility>

namespace app {

struct MotionSplashOpenValue {
    std::string Uid;  // of the story to tell
    engine::Callback<> OnEnd;
};

// A window that tells a story. At the story's end it closes, and only then calls back whoever opened it.
template <class View>
class StoryWindowManager : public engine::Extends<ui::AbstractWindowManager, ui::IOpen<MotionSplashOpenValue>> {
public:
    explicit StoryWindowManager(View* view) : Extends(view), _view(view) {}

    void Open(MotionSplashOpenValue value) override {
        _onEnd = std::move(value.OnEnd);
        _view->Choose(value.Uid);
    }
    void Listen() override {
        _view->Listen({this, &StoryWindowManager::OnEnd});
        _view->Begin();
    }

private:
    void OnEnd() {
        CloseSelf();
        std::exchange(_onEnd, {})();
    }
    engine::Ref<View> _view;
    engine::Callback<> _onEnd;
};

}  // namespace app
