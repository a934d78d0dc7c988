#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
}

namespace npc {

// Words that are typed letter by letter. They keep their room from the start, so nothing moves meanwhile.
class RunningTextView final : public engine::Component {
public:
    FIELDS(_text, _pauseBetweenLetters, _endRunningButton)
    void Set(const std::string& text, engine::Callback<> onEnd = {});
    void End();    // shows the rest at once
    void Clear();  // takes the letters away again, from the end
    bool IsRunning() const { return _step != 0; }

private:
    void Update() override;
    engine::Ref<engine::Text> _text;
    float _pauseBetweenLetters = 0.25f;                 // seconds
    engine::Ref<ui::UISimpleButton> _endRunningButton;  // shows the rest at once; there only while they are typed
    engine::Callback<> _onEnd;
    int _step = 0;               // 1 types, -1 takes away
    float _untilNextLetter = 0;  // seconds in which he can see them
};

}  // namespace npc
