#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <vector>

namespace engine {
class Camera;
class Canvas;
class Clock;
class Interface;
class World;
}  // namespace engine
namespace ui {
class UIHudController;
class UIHudDialogs;
}  // namespace ui

namespace markers {

class InteractivePointFocusValidation;

struct HudCoverNeeds {
    using FromContainer = void;
    engine::World& _world;
    engine::Clock& _clock;
    ui::UIHudController& _controls;
    ui::UIHudDialogs& _dialogs;
    InteractivePointFocusValidation& _points;
};

// Knows where the HUD lies, and keeps signs of the world from under it: they fade, until the player turns to them.
class HudCover final : public engine::Implements<engine::ILateTickable>, HudCoverNeeds {
public:
    explicit HudCover(HudCoverNeeds needs);
    void LateTick() override;                  // fades words and panels that stand in the world
    bool Covers(engine::Vector2 pixel) const;  // true: a dot or icon there should be hidden
    bool Hides(engine::Vector3 point,
               const engine::Camera& eyes) const;  // also if it is out of the picture
    bool Overwrites(engine::Vector3 words) const;  // the HUD has some there, too, as those under the crosshair

private:
    engine::Rect Around(engine::Vector2 pixel) const;  // as large as a dot, in units of the screen
    static bool Covers(const engine::Rect& sign, const std::vector<engine::Rect>& by);  // too much of it
    static float Covered(const engine::Rect& sign, const std::vector<engine::Rect>& by);
    engine::Rect PlaceOf(engine::Canvas& sign, const engine::Camera& eyes) const;

    engine::Interface& _interface;
    std::vector<engine::Rect> _parts, _words;  // of the HUD, as it is drawn now
    std::vector<engine::Rect> _firm;           // without buttons that stand back for the mouse: a mark is seen there
};

}  // namespace markers
