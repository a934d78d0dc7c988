#pragma once
#include "engine/scene/World.h"

namespace engine {

class HitTester;
class Rectangle;

// A surface for interface elements: all below its object, whatever their layer. Later siblings are drawn over earlier
// ones, children over their parent. Code finds the canvas of an element by GetAbove<Canvas>().
class Canvas final : public Component {
public:
    // Perspective: the plane z = 0 lies like a flat screen; what is turned or moved in depth shows it.
    // World: stands in the scene and takes no pointer events.
    MEMBER_ENUM(Kind, Screen, Perspective, World)

    Kind GetKind() const { return _kind; }
    void SetKind(Kind kind);
    int DrawingOrder() const { return _order; }  // a canvas below another lies in it, unless it has an order of its own
    void SetDrawingOrder(int order);
    float ScaleFactor() const;  // pixels in a unit
    HitTester& GetHitTester() const;
    void Describe(Fields& fields);  // "Kind", "Order"

private:
    friend class Interface;
    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    Kind _kind = Kind::Screen;
    int _order = 0;
    bool _ownOrder = false;
};

// Finds the elements of its canvas under a point. Disabled, the canvas takes no pointer events.
class HitTester final : public Component {
public:
    // All that catch touches, front to back; pixels from the lower left corner.
    std::vector<SceneObject*> Hits(Vector2 pixel) const;
};

// Keeps its rectangle clear of a phone's notches and rounded corners.
class SafeArea final : public Component {
private:
    void LateUpdate() override;
};

// One alpha for all below it; nested groups multiply. At 0 it hides, but doesn't stop touches.
class Group final : public Component {
public:
    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    void OnDisable() override;
    float _alpha = 1;
};

// Clips drawing and touches of all below it: to its rectangle, or to what its own image covers.
class RectangleMask final : public Component {
private:
    void OnEnable() override;
    void OnDisable() override;
};
class PictureMask final : public Component {
public:
    bool ShowsPicture() const { return _showsPicture; }
    void SetShowsPicture(bool shows);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    void OnDisable() override;
    bool _showsPicture = true;
};

// The space of all interfaces: canvas units, (0, 0) in the middle of the screen. A screen is never smaller than 1280 x
// 720.
class Interface final : public System {
public:
    explicit Interface(World& world);
    ~Interface() override;

    float ScaleFactor() const;              // pixels in a unit
    Vector2 Size() const;                   // of a full screen, in units
    Vector2 ToScreen(Vector3 point) const;  // pixels from the lower left corner
    Vector3 FromScreen(Vector2 pixel) const;

    // Layout runs once a frame. These do it now, texts included, so that sizes can be read on the next line.
    void Rebuild(Rectangle& rectangle);  // it and all below it
    void RefreshAll();

    // The topmost element under a point that catches touches; none over the bare world.
    SceneObject* Hit(Vector2 pixel) const;

    struct State;
    State& GetState() const { return *_state; }  // for the elements

private:
    void BeginFrame() override;
    void Layout() override;
    std::unique_ptr<State> _state;
};

}  // namespace engine
