#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Image;
}

namespace items {

struct Cell;

// The picture of what lies in a cell; a broken thing has another look.
class CellSetIcon final : public engine::Component {
public:
    FIELDS(_image, _brokenImage, _addBrokenImage)
    void Set(const Cell& cell);  // which holds something
    std::string Get() const;     // the sprite's name; empty without one
    void Enable(bool isEnable);
    void Focus(bool on) { _isFaint = !on, Shade(); }
    void Lift(bool on) { _isLifted = on, Shade(); }  // a finger has it

private:
    void Shade();
    engine::Image* Shown() const { return _isBroken ? _brokenImage.Get() : _image.Get(); }
    engine::Ref<engine::Image> _image, _brokenImage;
    engine::Ref<engine::SceneObject> _addBrokenImage;
    bool _isBroken = false, _isFaint = false, _isLifted = false;
};

}  // namespace items
