#pragma once
// Explains a window element by element: each is lit up in its turn, after five seconds or at a tap.

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace chains {

class GameOverInteractable final : public engine::Component {
public:
    struct Data {
        std::string Text;
    };
    FIELDS(_text)
    void Set(const Data& step);

private:
    engine::Ref<engine::Text> _text;
};

class GameOverInteractableGroup final : public engine::Component {
public:
    using Data = GameOverInteractable::Data;

    FIELDS(_interactables, _tapButton, _tutorRect)
    // As many steps as there are elements; with none of them it shows nothing.
    void Show(const std::vector<Data>& steps);

private:
    void OnEnable() override;
    void OnDisable() override { Stop(); }
    void Next();
    void Advance();  // by itself, after a pause
    void Stop();

    std::vector<engine::Ref<GameOverInteractable>> _interactables;
    engine::Ref<ui::UISimpleButton> _tapButton;
    engine::Ref<engine::SceneObject> _tutorRect;  // shown at the end

    std::size_t _currentStep = 0;
    bool _isWaiting = false;  // for the window to open
    engine::Handle _advance, _listen;
};

}  // namespace chains
