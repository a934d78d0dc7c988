/*
 * Sorts pointers to objects into nested rectangles by position, so that a query can skip the cells
 * its area doesn't touch. Insert goes down to a leaf, which hands its objects to four new cells
 * when it overflows; queries gather from the leaves upwards. Positions are asked for anew in each
 * call and never stored, so an object that moves should be removed before and inserted again
 * after. The tree doesn't own the objects, which must outlive their stay in it.
 */
#pragma once
#include "engine/core/Maths.h"

#include <array>
#include <memory>
#include <optional>
#include <vector>

namespace framework {

struct IQuadTreeObject {
    virtual ~IQuadTreeObject() = default;
    virtual engine::Vector2 GetPosition() const = 0;
};

// Finds what lies in a rectangle of the plane. A full leaf splits into four; what lies outside the tree is dropped
// then.
template <class T>
class QuTree {
public:
    QuTree(engine::Rect bounds, int maxSize, int maxDepth) { Set(bounds, maxSize, maxDepth); }
    void Set(engine::Rect bounds, int maxSize, int maxDepth) {
        _bounds = bounds, _maxObjectCount = maxSize, _maxDepth = maxDepth;
        // Old cells were cut from the old bounds, so they go, along with the objects.
        Clear();
    }

    void Insert(T* object) {
        if (_cells[0]) return InsertBelow(object);
        _storedObjects.push_back(object);
        // With a maximum of 4, the fifth object splits the leaf. At depth 0 it grows without limit
        // instead, which keeps many objects on one spot from splitting for ever.
        if (int(_storedObjects.size()) <= _maxObjectCount || _maxDepth <= 0) return;
        const float w = _bounds.width / 2, h = _bounds.height / 2;
        const engine::Vector2 corners[] = {{w, 0}, {0, 0}, {0, h}, {w, h}};
        for (int i = 0; i < 4; ++i)
            _cells[i] = std::make_unique<QuTree>(engine::Rect{_bounds.x + corners[i].x, _bounds.y + corners[i].y, w, h},
                                                 _maxObjectCount, _maxDepth - 1);
        // All four cells must exist by now. Afterwards this node holds no objects itself.
        for (; !_storedObjects.empty(); _storedObjects.pop_back()) InsertBelow(_storedObjects.back());
    }
    void Remove(T* object) {
        // Only cells containing the present position are searched, so an object that has moved may
        // be missed. Emptied cells aren't merged again.
        if (!ContainsLocation(object->GetPosition())) return;
        std::erase(_storedObjects, object);
        if (_cells[0])
            for (auto& cell : _cells) cell->Remove(object);
    }

    // The point is the corner of a square of side 1, not its middle.
    int Count(int x, int y) const { return Count({float(x), float(y), 1, 1}); }
    int Count(engine::Rect area) const { return int(RetrieveObjectsInArea(area).value_or(std::vector<T*>()).size()); }
    std::optional<std::vector<T*>> Retrieve(int x, int y) const {
        return RetrieveObjectsInArea({float(x), float(y), 1, 1});
    }
    // An area that touches the bounds but holds no object gives an empty vector, not nullopt.
    std::optional<std::vector<T*>> RetrieveObjectsInArea(engine::Rect area) const {  // none when it lies elsewhere
        if (!Overlap(_bounds.x, _bounds.width, area.x, area.width) ||
            !Overlap(_bounds.y, _bounds.height, area.y, area.height))
            return std::nullopt;
        std::vector<T*> found;
        for (T* object : _storedObjects)
            if (area.Contains(object->GetPosition())) found.push_back(object);
        if (_cells[0])
            for (auto& cell : _cells)
                if (auto below = cell->RetrieveObjectsInArea(area))
                    found.insert(found.end(), below->begin(), below->end());
        return found;
    }
    bool ContainsLocation(engine::Vector2 point) const { return _bounds.Contains(point); }
    void Clear() {
        _storedObjects.clear();
        _cells = {};
    }

    // Each node's four corners: draw(from, to).
    template <class Draw>
    void DrawDebug(const Draw& draw, engine::Vector3 offset = {}, float scale = 1) const {
        auto at = [&](float x, float y) {
            return engine::Vector3{offset.x + x * scale, offset.y + y * scale, offset.z};
        };
        const engine::Vector2 a = _bounds.Min(), b = _bounds.Max();
        draw(at(a.x, a.y), at(b.x, a.y)), draw(at(b.x, a.y), at(b.x, b.y));
        draw(at(b.x, b.y), at(a.x, b.y)), draw(at(a.x, b.y), at(a.x, a.y));
        if (_cells[0])
            for (auto& cell : _cells) cell->DrawDebug(draw, offset, scale);
    }

private:
    void InsertBelow(T* object) {
        // The first cell that contains the point takes it, so an object lands in one cell only.
        for (auto& cell : _cells)
            if (cell->ContainsLocation(object->GetPosition())) return cell->Insert(object);
    }
    static bool Overlap(float a, float aSize, float b, float bSize) {
        // Touching counts: 0 to 2 and 2 to 5 overlap.
        return (a >= b && a <= b + bSize) || (b >= a && b <= a + aSize);
    }

    // The depth is the number of further splits allowed below this node; each child gets one less.
    int _maxObjectCount = 0, _maxDepth = 0;
    std::vector<T*> _storedObjects;
    engine::Rect _bounds;
    // Either all four are set or none, so testing the first tells a leaf from a split node.
    std::array<std::unique_ptr<QuTree>, 4> _cells;
};

}  // namespace framework
