#pragma once
#include "engine/gui/Part.h"
#include "engine/scene/SceneObject.h"

#include <optional>

namespace engine {

// A surface for interface elements: all below its object, whatever their layer. Later siblings are drawn over earlier
// ones, children over their parent. Code finds the canvas of an element with GetAbove<Canvas>().
class Canvas final : public Part {
public:
    // Perspective: the plane z = 0 lies like a flat screen, and what is turned or moved in depth shows it.
    // World: stands in the scene, a unit a metre before its scale, and takes no pointer events.
    MEMBER_ENUM(Kind, Screen, Perspective, World)

    Canvas() : Part(Role::Canvas) {}
    Kind GetKind() const { return _kind; }
    void SetKind(Kind kind) { Set(_kind, kind, &Canvas::Reorder); }
    // A canvas below another one is drawn in its place there, unless it is given an order of its own.
    int DrawingOrder() const { return _order.value_or(0); }
    void SetDrawingOrder(int order) { Set(_order, std::optional(order), &Canvas::Reorder); }
    bool HasOwnOrder() const { return _order.has_value(); }
    float ScaleFactor() const;              // pixels in a unit
    float Alpha() const { return _alpha; }  // counts in the world, and with an order of its own
    void SetAlpha(float alpha) { Set(_alpha, alpha, &Canvas::Repaint); }
    // In the world: it is read over whatever stands between it and the eye.
    bool IsBefore() const { return _isBefore; }
    void SetBefore(bool on) { Set(_isBefore, on, &Canvas::Repaint); }
    void Describe(Fields& fields);  // "Kind", "Order"

private:
    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    Kind _kind = Kind::Screen;
    std::optional<int> _order;
    float _alpha = 1;
    bool _isBefore = false;
};

// Comes with every canvas. Disabled, the canvas takes no pointer events.
class HitTester final : public Component {
public:
    // All elements of the canvas that catch touches under a pixel, front to back.
    std::vector<SceneObject*> Hits(Vector2 pixel) const;
};

// One alpha for all below it; nested groups multiply. At 0 it hides, but doesn't stop touches.
class Group final : public Part {
public:
    Group() : Part(Role::Group) {}
    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha) { Set(_alpha, alpha, &Group::Repaint); }
    bool Alone() const { return _alone; }  // the groups above it don't count
    void Describe(Fields& fields);         // "Alpha", "Alone"

private:
    float _alpha = 1;
    bool _alone = false;
};

// Clips drawing and touches of all below it: to its rectangle, or to what the image on its object covers. A turned one
// draws within the upright rectangle around it.
class Mask : public Part {
public:
    bool ByPicture() const { return _byPicture; }

protected:
    explicit Mask(bool byPicture) : Part(Role::Mask), _byPicture(byPicture) {}

private:
    bool _byPicture;
};
class RectangleMask final : public Mask {
public:
    RectangleMask() : Mask(false) {}
};
class PictureMask final : public Mask {
public:
    PictureMask() : Mask(true) {}
};

// Keeps its rectangle clear of a phone's notches and rounded corners.
class SafeArea final : public Component {
private:
    void OnEnable() override;
};

}  // namespace engine
