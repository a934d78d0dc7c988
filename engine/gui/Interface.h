#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"
#include "engine/scene/World.h"

namespace engine {

class Canvas;
class Rectangle;
class CanvasPicture;
class Graphic;

struct Drawn {
    const Graphic* What;
    Rect On;  // in units of the screen, or on a canvas in the world
};

// The space of all interfaces: canvas units, (0, 0) in the middle of the screen, which is never smaller than 1280 x
// 720.
class Interface final : public System {
public:
    explicit Interface(World& world);
    ~Interface() override;

    float ScaleFactor() const;              // pixels in a unit
    Vector2 Size() const;                   // of a full screen, in units
    Vector2 ToScreen(Vector3 point) const;  // pixels from the lower left corner
    Vector3 FromScreen(Vector2 pixel) const;
    Rect OnWholePixels(const Rectangle& rectangle) const;  // in its own space, each edge at the nearest pixel's

    // Layout runs once a frame. These do it now, texts included, so that sizes can be read on the next line.
    void Rebuild(Rectangle& rectangle);  // it and all below it
    void RefreshAll();
    Signal<> Arranged;  // something was laid out for this frame, and isn't drawn yet

    // The topmost element under a pixel that catches touches; none over the bare world.
    SceneObject* Hit(Vector2 pixel);
    std::vector<SceneObject*> Hits(Vector2 pixel, const Canvas& canvas);  // all of them, front to back

    // What is seen of a canvas that is in the world, or has an order of its own; from back to front.
    std::vector<Drawn> DrawnOn(const Canvas& canvas);
    const std::vector<Canvas*>& Canvases() const { return _canvases; }  // that run

    // What the elements tell; it shows with the next layout.
    void Moved() { _stale = true; }
    void Reorder() { _reordered = _stale = true, ++_changes; }
    unsigned Changes() const { return _changes; }  // grows when elements come, go or change their order
    void Rearrange(Rectangle& rectangle);
    void ChildrenChanged(Rectangle& parent);
    void Add(Canvas& canvas) { _canvases.push_back(&canvas); }
    void Remove(Canvas& canvas) { std::erase(_canvases, &canvas); }
    void Fit(Canvas& canvas);  // to the screen

private:
    void BeginFrame() override;
    void Layout() override;
    void Read();

    Vector2 _pixels;                                        // of the window
    std::vector<Canvas*> _canvases;                         // running
    std::vector<std::unique_ptr<CanvasPicture>> _pictures;  // back to front
    std::vector<Ref<Rectangle>> _waiting;                   // for their layout
    std::vector<SceneObject*> _hit;                         // kept for its memory
    unsigned _changes = 1;
    bool _stale = false, _reordered = false, _arranging = false;
};

}  // namespace engine
