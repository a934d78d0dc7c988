#pragma once
#include "engine/scene/Transform.h"

#include <array>

namespace engine {

class Part;

// The place of an element in the interface, in canvas units: y up, the middle of the screen is (0, 0).
//
// Anchors are shares of the parent's rectangle. Between them the element stretches: its size is the space between its
// anchors plus SizeDelta, and AnchoredPosition leads from the anchors to its pivot. A position in the sense of a
// Transform is the pivot's. Templates write short forms:
//
//     "rect": "fill"                                         the whole parent
//     "rect": { "fill": [8, 8, 8, 8] }                       less so much left, bottom, right, top; or one for all four
//     "rect": { "center": [0, 40], "size": [300, 80] }       so far from the parent's middle
//     "rect": { "topRight": [-20, -20], "size": [96, 96] }   from any corner, or the middle of an edge: left, top ...
//     "rect": { "fill": [8, 0, 8, 4], "top": 80 }            a strip along an edge, so thick, less the same distances
//     "rect": { "anchors": [0, 0.5, 1, 1], "fill": 0 }       between shares of the parent: left, bottom, right, top
//
// The pivot goes with the corner or edge; "pivot": [0.5, 1] sets another. What is written over a template changes only
// what it names: { "size": [400, 300] }.
class Rectangle final : public Transform {
public:
    Vector2 AnchorMin() const { return _anchorMin; }
    Vector2 AnchorMax() const { return _anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);  // keeps AnchoredPosition and SizeDelta, like SetPivot
    Vector2 Pivot() const { return _pivot; }
    void SetPivot(Vector2 pivot);
    Vector2 AnchoredPosition() const;
    void SetAnchoredPosition(Vector2 position);
    Vector2 SizeDelta() const { return _sizeDelta; }
    void SetSizeDelta(Vector2 delta);

    // From the lower left anchor to the lower left corner, and the same for the upper right.
    Vector2 OffsetMin() const { return AnchoredPosition() - _sizeDelta * _pivot; }
    Vector2 OffsetMax() const { return OffsetMin() + _sizeDelta; }
    void SetOffsets(Vector2 min, Vector2 max);
    void Fill() { SetAnchors({0, 0}, {1, 1}), SetOffsets({}, {}); }

    // Right at once, also in a fresh copy and on an inactive canvas; only what a layout decides waits for it.
    Vector2 Size() const { return _size; }
    float Width() const { return _size.x; }
    float Height() const { return _size.y; }
    void SetSize(Vector2 size) { SetSizeDelta(_sizeDelta + size - _size); }  // anchors and pivot stay
    void SetWidth(float width) { SetSize({width, _size.y}); }
    void SetHeight(float height) { SetSize({_size.x, height}); }

    Rect LocalRect() const { return {-_pivot.x * _size.x, -_pivot.y * _size.y, _size.x, _size.y}; }
    std::array<Vector3, 4> Corners() const;  // in the world: bottom left, top left, top right, bottom right
    Vector3 Center() const;                  // in the world, whatever the pivot
    Vector2 PointFrom(const Transform& other, Vector2 point) const;  // from the other's space to this one's

    Rectangle* ParentRectangle() const;
    void Describe(Fields& fields);

    const std::vector<Part*>& Parts() const { return _parts; }  // running, in component order: for the interface

private:
    friend class Part;
    void OnMoved() override;
    void OnHung() override { Arrange(); }
    void OnChildrenChanged() override;
    void Arrange();   // place and size follow from the anchors
    void Reshaped();  // what stands on it and below it follows

    Vector2 _anchorMin{0.5f, 0.5f}, _anchorMax{0.5f, 0.5f}, _pivot{0.5f, 0.5f}, _anchored, _sizeDelta{100, 100};
    Vector2 _size{100, 100};
    Vector2 _arranged;  // the local position that Arrange gave: any other was set as a Transform's
    std::vector<Part*> _parts;
};

}  // namespace engine
