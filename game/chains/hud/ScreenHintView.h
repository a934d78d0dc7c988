#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Group;
}

namespace chains {

// A bubble at one of its places, and a finger that shows a gesture. It takes no touches.
class ScreenHintView final : public engine::Component {
public:
    FIELDS(_anchors, _graphics)
    void Show(const std::string& anchor, const std::string& text);
    void ShowGraphic(const std::string& graphic);
    void Hide();
    void Dim(bool dim);  // the gesture, while the player makes it

private:
    std::vector<engine::Ref<engine::SceneObject>> _anchors, _graphics;  // known by their names
};

}  // namespace chains
