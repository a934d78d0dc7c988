#pragma once
// Arrows and highlights that scenes set up for their lessons.

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace actions {
class Movement;
}
namespace engine {
class Transform;
}

namespace chains {

// An arrow over a thing, until the player has come to it.
class TutorialArrowDisappear final : public engine::Component {
public:
    void Inject(actions::Movement* player);
    FIELDS(_arrow)

private:
    void Update() override;
    engine::Ref<engine::SceneObject> _arrow;
    engine::Ref<actions::Movement> _player;
};

// An arrow at the middle of one edge of an element. It moves there whenever it is told to refresh.
class Arrow final : public engine::Component {
public:
    MEMBER_ENUM(Orientation, Left, Right, Up, Down)
    FIELDS(_parent, _orientation, _refresh)
    void Refresh() { _refresh = true; }

private:
    void Update() override;
    engine::Ref<engine::Transform> _parent;
    Orientation _orientation = Orientation::Left;
    bool _refresh = false;
};

class TutorialObject final : public engine::Component {
public:
    FIELDS(Uid, _arrow)
    std::string Uid;
    void ShowArrow(bool show);

private:
    void Awake() override { ShowArrow(false); }
    engine::Ref<engine::SceneObject> _arrow;
};

// One element of a lesson on the screen: lit up, and the only one that takes touches.
class UITutorialElement final : public engine::Component {
public:
    FIELDS(_uid, _element, _background, _elementTouch)
    const std::string& Uid() const { return _uid; }
    void Activate() { Show(true); }
    void Deactivate() { Show(false); }
    void SetPosition(engine::Vector3 position);

private:
    void Show(bool show);
    std::string _uid;
    engine::Ref<engine::Transform> _element, _elementTouch;
    engine::Ref<engine::SceneObject> _background;
};

class UITutorialView final : public engine::Component {
public:
    FIELDS(_blockScreen, _buttons, _tutorial)
    void StartTutorial(int index);
    void HideTutorial(int index);
    void SetOnTop();

private:
    UITutorialElement* At(int index) const;  // none beyond the last
    engine::Ref<engine::SceneObject> _blockScreen;
    engine::Ref<engine::Transform> _buttons;
    std::vector<engine::Ref<UITutorialElement>> _tutorial;
};

}  // namespace chains
