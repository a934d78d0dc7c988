/*
 * Works out an element's size and local position from shares of its parent's rectangle, an offset
 * and a size difference, and reads and writes these as text. A setter that changes something leads
 * to Arrange, which computes both; a new size passes through Reshaped to the parts and the
 * children, whose own Arrange carries it further down. The size is stored, not computed on demand,
 * so a change to its inputs has to reach Arrange. Text is applied through the same setters.
 */
#include "engine/gui/Rectangle.h"

#include "engine/gui/Interface.h"
#include "engine/gui/Part.h"
#include "engine/scene/ComponentType.h"

#include <limits>

namespace engine {

void Rectangle::SetAnchors(Vector2 min, Vector2 max) {
    if (min == _anchorMin && max == _anchorMax) return;
    _anchored = AnchoredPosition();
    _anchorMin = min, _anchorMax = max;
    Arrange();
}

void Rectangle::SetPivot(Vector2 pivot) {
    if (pivot == _pivot) return;
    _anchored = AnchoredPosition();
    _pivot = pivot;
    Arrange();
    // A new pivot shifts LocalRect but not the size, so Arrange stops short of Reshaped and parts
    // and children would not follow.
    Reshaped();
}

Vector2 Rectangle::AnchoredPosition() const { return _anchored + (LocalPosition().xy() - _arranged); }

void Rectangle::SetAnchoredPosition(Vector2 position) {
    if (position == AnchoredPosition()) return;
    _anchored = position;
    // Makes the difference in AnchoredPosition zero, so that Arrange takes the new position as it
    // is.
    _arranged = LocalPosition().xy();
    Arrange();
}

void Rectangle::SetSizeDelta(Vector2 delta) {
    if (delta == _sizeDelta) return;
    _anchored = AnchoredPosition();
    _sizeDelta = delta;
    Arrange();
}

void Rectangle::SetOffsets(Vector2 min, Vector2 max) {
    SetSizeDelta(max - min);
    // From the corner to the pivot: offsets of 8 and -8 give a delta of -16 and, with the pivot at
    // 0.5, a position of 8 - 16 * 0.5 = 0.
    SetAnchoredPosition(min + (max - min) * _pivot);
}

Rectangle* Rectangle::ParentRectangle() const { return Parent() ? Parent()->Object().GetRectangle() : nullptr; }

void Rectangle::Arrange() {
    _anchored = AnchoredPosition();
    const Rectangle* parent = ParentRectangle();
    const Rect around = parent ? parent->LocalRect() : Rect{};
    // In a parent 800 wide, anchors 0 and 1 with a delta of -16 give 784; with equal anchors the
    // delta is the whole size.
    const Vector2 size = (_anchorMax - _anchorMin) * around.Size() + _sizeDelta;
    // The pivot's own share of the space between the anchors.
    const Vector2 from = around.Min() + (_anchorMin + (_anchorMax - _anchorMin) * _pivot) * around.Size();
    _arranged = from + _anchored;
    SetLocalPosition({_arranged.x, _arranged.y, LocalPosition().z});
    // Children are arranged by this one's size and pivot, not its place, so a mere move need not
    // go down the tree.
    if (size == _size) return;
    // Stored before Reshaped, because children read it through LocalRect.
    _size = size;
    Reshaped();
}

void Rectangle::Reshaped() {
    for (std::size_t i = 0; i < _parts.size(); ++i) _parts[i]->OnResized();
    for (Transform* child : AllChildren())
        if (Rectangle* rectangle = child->Object().GetRectangle()) rectangle->Arrange();
}

std::array<Vector3, 4> Rectangle::Corners() const {
    const Rect rect = LocalRect();
    const Matrix& place = ToWorld();
    return {place.Point({rect.x, rect.y, 0}), place.Point({rect.x, rect.Max().y, 0}),
            place.Point({rect.Max().x, rect.Max().y, 0}), place.Point({rect.Max().x, rect.y, 0})};
}

Vector3 Rectangle::Center() const {
    const Vector2 center = LocalRect().Center();
    return PointToWorld({center.x, center.y, 0});
}

Vector2 Rectangle::PointFrom(const Transform& other, Vector2 point) const {
    return PointToLocal(other.PointToWorld({point.x, point.y, 0})).xy();
}

void Rectangle::OnMoved() { GetWorld().Get<Interface>().Moved(); }
void Rectangle::OnChildrenChanged() { GetWorld().Get<Interface>().ChildrenChanged(*this); }

// --- As text ---

namespace {

// Marks a key that was not written; zero could not, being a valid value.
constexpr float Absent = std::numeric_limits<float>::quiet_NaN();
struct Side {
    const char* name;
    Vector2 share;
};
constexpr Side Sides[] = {{"center", {0.5f, 0.5f}}, {"left", {0, 0.5f}},  {"right", {1, 0.5f}},
                          {"bottom", {0.5f, 0}},    {"top", {0.5f, 1}},   {"bottomLeft", {0, 0}},
                          {"topLeft", {0, 1}},      {"topRight", {1, 1}}, {"bottomRight", {1, 0}}};

// How copies are made: exactly. Texts have short forms.
struct ExactPlace {
    Vector2 AnchorMin, AnchorMax, Pivot, Position, SizeDelta;
    FIELDS(AnchorMin, AnchorMax, Pivot, Position, SizeDelta)
};

struct PlaceText {
    Rectangle& rectangle;

    void Describe(Fields& fields) {
        auto number = [&](const char* name) {
            float value = Absent;
            fields.Field(name, value);
            return value;
        };
        auto pair = [&](const char* name) {
            Vector2 value{Absent, Absent};
            fields.Field(name, value);
            return value;
        };
        auto given = [](auto value) { return value == value; };  // all but NaN

        // The pivot goes first: SetOffsets reckons with it, and a named corner brings its own only
        // if none was given.
        Vector2 pivot = pair("pivot"), offset;
        if (given(pivot)) rectangle.SetPivot(pivot);

        Vector4 anchors{Absent, 0, 0, 0}, inset{Absent, 0, 0, 0};
        fields.Field("anchors", anchors);
        if (given(anchors.x)) rectangle.SetAnchors({anchors.x, anchors.y}, {anchors.z, anchors.w});

        fields.Field("fill", inset);
        if (const float all = number("fill"); given(all)) inset = {all, all, all, all};
        if (given(inset.x)) {
            if (!given(anchors.x)) rectangle.SetAnchors({0, 0}, {1, 1});
            rectangle.SetOffsets({inset.x, inset.y}, {-inset.z, -inset.w});
        } else {
            // Clears the Absent mark, since the strips below use inset even without a fill.
            inset = {};
        }
        for (const auto& [name, share] : Sides) {
            if (const float thick = number(name); given(thick)) {  // a strip along this edge
                const Vector2 along = share.x == 0.5f ? Vector2{1, 0} : Vector2{0, 1}, across = Vector2{1, 1} - along;
                const Vector2 edge = share * across, low{inset.x, inset.y}, high{-inset.z, -inset.w};
                // "top": 80 with a fill of [8, 0, 8, 4] has the edge (0, 1), so the anchors are
                // (0, 1) and (1, 1) and the offsets (8, -84) and (-8, -4).
                rectangle.SetAnchors(edge, edge + along);
                if (edge == across)
                    rectangle.SetOffsets(low * along + (high - Vector2{thick, thick}) * across, high);
                else
                    rectangle.SetOffsets(low, high * along + (low + Vector2{thick, thick}) * across);
            } else if (offset = pair(name); given(offset)) {
                rectangle.SetAnchors(share, share);
                if (!given(pivot)) rectangle.SetPivot(share);
                rectangle.SetAnchoredPosition(offset);
            }
        }
        // Comes last, since SetSize corrects the size that anchors and fill have led to; the pivot
        // stays in place.
        if (const Vector2 size = pair("size"); given(size)) rectangle.SetSize(size);
    }
};

}  // namespace

void Rectangle::Describe(Fields& fields) {
    Transform::Describe(fields);
    ExactPlace exact{_anchorMin, _anchorMax, _pivot, AnchoredPosition(), _sizeDelta};
    fields.Field("exactly", exact);
    if (!fields.Reading()) return;
    SetAnchors(exact.AnchorMin, exact.AnchorMax);
    SetPivot(exact.Pivot);
    SetSizeDelta(exact.SizeDelta);
    SetAnchoredPosition(exact.Position);

    std::string word;
    fields.Field("rect", word);
    if (word == "fill") Fill();
    PlaceText text{*this};
    fields.Field("rect", text);
}

}  // namespace engine

COMPONENT(engine::Rectangle)
