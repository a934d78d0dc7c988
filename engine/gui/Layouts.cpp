/*
 * Sizes and places elements from the top down: ArrangeTree() first settles an element's own size,
 * then lets its layout place the children, then goes into them. Going the other way, Wanted() asks
 * an element for its size, and ContentOf() may pass that on to a nested layout, which asks its own
 * children in turn. A negative width leaves the choice to the element, and an infinite one stands
 * for unlimited room. Grids give equal cells, while lines use the size each child wants and may
 * stretch or share out the room.
 */
#include "engine/gui/Layouts.h"

#include "engine/gui/Graphic.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"

#include <cmath>
#include <limits>

namespace engine {
namespace {

constexpr float Unlimited = std::numeric_limits<float>::infinity();

template <class T>
T* PartOf(const Rectangle& rectangle, Part::Role role) {
    for (Part* part : rectangle.Parts())
        if (part->GetRole() == role) return static_cast<T*>(part);
    return nullptr;
}

// What stands on the element itself: the larger of text, image and layout.
Vector2 ContentOf(const Rectangle& rectangle, float width) {
    // Takes the maximum of both axes separately, so the width may come from one part and the
    // height from another.
    Vector2 size;
    for (Part* part : rectangle.Parts()) {
        Vector2 own;
        if (part->GetRole() == Part::Role::Graphic) own = static_cast<Graphic*>(part)->ContentSize(width);
        if (part->GetRole() == Part::Role::Layout) own = static_cast<Layout*>(part)->ContentSize(width);
        size = {std::max(size.x, own.x), std::max(size.y, own.y)};
    }
    return size;
}

// The size an element asks for when it gets this width; a negative one leaves it the choice.
Vector2 Wanted(const Rectangle& rectangle, float width) {
    // The width is settled before the height, because the height of a text depends on it. A width
    // handed in is kept; fitter and preference change it only when it is negative.
    Vector2 size{width < 0 ? rectangle.Width() : width, rectangle.Height()};
    if (const auto* fitter = PartOf<Fitter>(rectangle, Part::Role::Fitter)) {
        if (fitter->FitsWidth() && width < 0) size.x = ContentOf(rectangle, Unlimited).x;
        if (fitter->FitsHeight()) size.y = ContentOf(rectangle, size.x).y;
    }
    // Comes after the fitter, so a preferred size overrides the fitted one. A negative preference
    // means that none was given.
    if (const auto* asks = PartOf<PreferredSize>(rectangle, Part::Role::Preference)) {
        if (asks->Width() >= 0 && width < 0) size.x = asks->Width();
        if (asks->Height() >= 0) size.y = asks->Height();
    }
    return size;
}

// 0 for left and top, 1 for right and bottom.
Vector2 ShareOf(Layout::Align align) {
    // Counts on the values of Align running row by row, three in a row. Value 5 gives 5 % 3 = 2
    // and 5 / 3 = 1, so the shares are 1 and 0.5: right, halfway down.
    const int at = static_cast<int>(align);
    return {static_cast<float>(at % 3) / 2, static_cast<float>(at / 3) / 2};
}

}  // namespace

// The order matters: fitter, then aspect, then layout, as each works with the size that the one
// before has left. Children follow last because the layout here may resize them.
void ArrangeTree(Rectangle& rectangle) {
    if (const auto* fitter = PartOf<Fitter>(rectangle, Part::Role::Fitter))
        if (fitter->FitsWidth() || fitter->FitsHeight()) {
            const Vector2 size = Wanted(rectangle, fitter->FitsWidth() ? -1 : rectangle.Width());
            rectangle.SetSize(
                {fitter->FitsWidth() ? size.x : rectangle.Width(), fitter->FitsHeight() ? size.y : rectangle.Height()});
        }
    if (auto* aspect = PartOf<Aspect>(rectangle, Part::Role::Aspect)) aspect->Arrange();
    if (auto* layout = PartOf<Layout>(rectangle, Part::Role::Layout)) layout->Arrange();
    // The count is read again in every round, as arranging a child may change the list.
    for (std::size_t i = 0; i < rectangle.AllChildren().size(); ++i) {
        const SceneObject& child = rectangle.AllChildren()[i]->Object();
        if (child.GetRectangle() && child.ActiveInScene() && !child.Dying()) ArrangeTree(*child.GetRectangle());
    }
}

// --- Layouts ---

void Layout::Describe(Fields& fields) {
    fields.Field("Sides", _padding);
    if (fields.Reading()) {  // in a text
        // One number stands for all four sides. It starts at -1, so that without one the sides
        // stay as they are.
        float all = -1;
        fields.Field("Padding", all);
        if (all >= 0) _padding = {all, all, all, all};
        fields.Field("Padding", _padding);
    }
    fields.Field("Alignment", _alignment);
    Rearrange();
}

// Inactive and dying children take no room, nor do those whose preference is to be ignored.
// Measuring and arranging both use this list, so they agree on the count.
std::vector<Rectangle*> Layout::Children() const {
    std::vector<Rectangle*> children;
    for (Transform* each : GetTransform().AllChildren()) {
        const SceneObject& child = each->Object();
        Rectangle* rectangle = child.GetRectangle();
        if (!rectangle || !child.Active() || child.Dying()) continue;
        const auto* asks = PartOf<PreferredSize>(*rectangle, Part::Role::Preference);
        if (!asks || !asks->Ignored()) children.push_back(rectangle);
    }
    return children;
}

Vector2 Layout::Inside() const {
    return Place().Size() - Vector2{_padding.Left + _padding.Right, _padding.Bottom + _padding.Top};
}

// Shares out the room that the block leaves free. With 10 of padding on the left, 200 inside and a
// block of 100 in the middle, it starts at 10 + 100 * 0.5 = 60. The result counts from the top
// left corner, downwards.
Vector2 Layout::Corner(Vector2 block) const {
    return Vector2{_padding.Left, _padding.Top} + (Inside() - block) * ShareOf(_alignment);
}

void Layout::Put(Rectangle& child, Vector2 corner, Vector2 size) {
    // Anchored to the parent's top left corner, where y grows upwards, hence the change of sign.
    // For a corner 10 down, a height of 40 and a pivot in the middle, y is -10 - 40 * 0.5 = -30.
    child.SetAnchors({0, 1}, {0, 1});
    child.SetSize(size);
    const Vector2 pivot = child.Pivot();
    child.SetAnchoredPosition({corner.x + size.x * pivot.x, -corner.y - size.y * (1 - pivot.y)});
}

void GridLayout::Describe(Fields& fields) {
    fields.Field("CellSize", _cellSize);
    fields.Field("Spacing", _spacing);
    fields.Field("Columns", _columns);
    Layout::Describe(fields);
}

int GridLayout::ColumnsIn(float width) const {
    if (_columns > 0) return _columns;
    // One spacing is added because the last column needs none after it. Cells of 100 with a
    // spacing of 10 fit three times into 320, as 330 / 110 = 3. The tiny extra keeps rounding from
    // losing a column that just fits.
    const float room = width - Padding().Left - Padding().Right + _spacing.x + 1e-3f;
    // There is at least one column, so later divisions by the count hold. An unlimited width ends
    // at the upper bound, which also keeps the cast to int in range.
    return static_cast<int>(std::clamp(std::floor(room / std::max(1e-3f, _cellSize.x + _spacing.x)), 1.f, 10000.f));
}

Vector2 GridLayout::BlockSize(int columns, std::size_t cells) const {
    if (cells == 0) return {};
    // Columns beyond the number of cells don't widen the block. Rows are rounded up: 7 cells in 3
    // columns make (7 + 2) / 3 = 3.
    const Vector2 count{static_cast<float>(std::min<std::size_t>(columns, cells)),
                        static_cast<float>((cells + columns - 1) / columns)};
    return count * (_cellSize + _spacing) - _spacing;
}

Vector2 GridLayout::ContentSize(float width) const {
    return BlockSize(ColumnsIn(width), Children().size()) +
           Vector2{Padding().Left + Padding().Right, Padding().Top + Padding().Bottom};
}

void GridLayout::Arrange() {
    const auto children = Children();
    const int columns = ColumnsIn(Place().Width());
    const Vector2 corner = Corner(BlockSize(columns, children.size()));
    for (int i = 0; i < static_cast<int>(children.size()); ++i) {
        const Vector2 cell{static_cast<float>(i % columns), static_cast<float>(i / columns)};
        Put(*children[i], corner + cell * (_cellSize + _spacing), _cellSize);
    }
}

void LineLayout::Describe(Fields& fields) {
    fields.Field("Spacing", _spacing);
    fields.Field("Stretches", _stretches);
    fields.Field("Shares", _shares);
    Layout::Describe(fields);
}

Vector2 LineLayout::SizeOf(const Rectangle& child, float breadth) const {
    // A stretched child in a column is told its width first, so that it can answer with the height
    // it needs at that width. In a row the height is simply replaced afterwards. An unlimited
    // breadth can't be stretched to, so the child chooses.
    Vector2 size = Wanted(child, _upright && _stretches && std::isfinite(breadth) ? breadth : -1);
    if (!_upright && _stretches && std::isfinite(breadth)) size.y = breadth;
    const auto* aspect = PartOf<Aspect>(child, Part::Role::Aspect);
    // The aspect has the last word and may change a stretched side again.
    return aspect ? aspect->Kept(size) : size;
}

Vector2 LineLayout::ContentSize(float width) const {
    const engine::Padding& padding = Padding();
    // Starts one spacing short, as the loop adds one for every child. Three children of 20 with a
    // spacing of 5 give -5 + 3 * 25 = 70. Without children the negative rest is raised to 0 below.
    float along = -_spacing, across = 0;
    const auto children = Children();
    for (const Rectangle* child : children) {
        const Vector2 size = SizeOf(*child, _upright ? width - padding.Left - padding.Right : Unlimited);
        along += _spacing + (_upright ? size.y : size.x);
        across = std::max(across, _upright ? size.x : size.y);
    }
    along = std::max(along, 0.f);
    return Vector2{_upright ? across : along, _upright ? along : across} +
           Vector2{padding.Left + padding.Right, padding.Top + padding.Bottom};
}

void LineLayout::Arrange() {
    const auto children = Children();
    if (children.empty()) return;
    const Vector2 inside = Inside();
    const float breadth = _upright ? inside.x : inside.y;
    std::vector<Vector2> sizes;
    float along = _spacing * static_cast<float>(children.size() - 1);
    for (const Rectangle* child : children) {
        sizes.push_back(SizeOf(*child, breadth));
        along += _upright ? sizes.back().y : sizes.back().x;
    }
    if (_shares) {
        // The rest is split evenly and added to what each child wants. Children of 50, 60 and 70
        // without spacing in 300 leave 120, so they get 90, 100 and 110. If room is short the rest
        // is negative and they shrink, though not below 0.
        const float more = ((_upright ? inside.y : inside.x) - along) / static_cast<float>(children.size());
        for (Vector2& size : sizes) (_upright ? size.y : size.x) = std::max(0.f, (_upright ? size.y : size.x) + more);
        along = _upright ? inside.y : inside.x;
    }
    // The line is aligned as one block along its direction, while the loop aligns each child by
    // itself across it.
    float at = _upright ? Corner({0, along}).y : Corner({along, 0}).x;
    for (std::size_t i = 0; i < children.size(); ++i) {
        const Vector2 size = sizes[i], corner = Corner(size);
        Put(*children[i], _upright ? Vector2{corner.x, at} : Vector2{at, corner.y}, size);
        at += _spacing + (_upright ? size.y : size.x);
    }
}

// --- Sizes of single elements ---

void PreferredSize::Describe(Fields& fields) {
    fields.Field("Width", _width);
    fields.Field("Height", _height);
    fields.Field("Ignored", _ignored);
}

void Fitter::Describe(Fields& fields) {
    fields.Field("Width", _width);
    fields.Field("Height", _height);
}

void Aspect::Describe(Fields& fields) {
    fields.Field("Ratio", _ratio);
    fields.Field("Mode", _mode);
}

// The given side stays and the other follows: a ratio of 2 by height turns a height of 50 into a
// width of 100. The remaining modes depend on the parent and are left to Arrange().
Vector2 Aspect::Kept(Vector2 size) const {
    if (_ratio <= 0) return size;
    if (_mode == Mode::ByHeight) return {size.y * _ratio, size.y};
    if (_mode == Mode::ByWidth) return {size.x, size.x / _ratio};
    return size;
}

void Aspect::Arrange() {
    Rectangle& rectangle = Place();
    if (_ratio <= 0) return;
    if (_mode == Mode::ByHeight || _mode == Mode::ByWidth) return rectangle.SetSize(Kept(rectangle.Size()));
    const Rectangle* parent = rectangle.ParentRectangle();
    if (!parent) return;
    // Stretched, so that it hears when its parent changes.
    const bool wide = parent->Width() > parent->Height() * _ratio;
    // In a parent of 400 x 200 a ratio of 1 counts as wide. Inside then takes the height, 200 x
    // 200, and the other mode takes the width, 400 x 400, which covers the parent and reaches
    // beyond it.
    const Vector2 size = wide == (_mode == Mode::Inside) ? Vector2{parent->Height() * _ratio, parent->Height()}
                                                         : Vector2{parent->Width(), parent->Width() / _ratio};
    rectangle.SetAnchors({0, 0}, {1, 1});
    rectangle.SetSize(size);
    rectangle.SetAnchoredPosition({});
}

}  // namespace engine

COMPONENT(engine::GridLayout)
COMPONENT(engine::RowLayout)
COMPONENT(engine::ColumnLayout)
COMPONENT(engine::PreferredSize)
COMPONENT(engine::Fitter)
COMPONENT(engine::Aspect)
