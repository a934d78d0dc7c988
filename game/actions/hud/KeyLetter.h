#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Text;
}

namespace actions {

// Beside a button that stays in sight while the mouse turns the view: the key that presses it.
class KeyLetter final : public engine::Component {
public:
    FIELDS(_text, _key, _mouse)

private:
    void Awake() override;
    void Update() override;
    engine::Ref<engine::Text> _text;
    std::string _key;                         // unset: what Keys.json has for the object above
    engine::Ref<engine::SceneObject> _mouse;  // drawn in place of a letter
    bool _isShown = false;
};

}  // namespace actions
