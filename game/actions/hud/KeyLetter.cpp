#include "game/actions/hud/KeyLetter.h"

#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace actions {

void KeyLetter::Awake() {
    if (_text) _text->SetText("");
}
void KeyLetter::Update() {
    auto& keys = GetWorld().Get<engine::Keys>();
    if (std::exchange(_isShown, keys.MouseCaptured()) == keys.MouseCaptured()) return;
    if (_mouse) return _mouse->SetActive(_isShown);
    const engine::SceneObject* button = Object().Parent();
    _text->SetText(!_isShown ? "" : keys.AsPrinted(_key.empty() && button ? keys.KeyOf(*button) : _key));
}

}  // namespace actions

COMPONENT(actions::KeyLetter)
