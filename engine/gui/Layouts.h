#pragma once
// What arranges elements by itself, once a frame; Interface::Rebuild does it at once. Inactive and destroyed children
// take no room. A layout places its children, a Fitter gives its own element the size of its content.

#include "engine/gui/Part.h"

#include <vector>

namespace engine {

struct Padding {
    float Left = 0, Bottom = 0, Right = 0, Top = 0;
    FIELDS(Left, Bottom, Right, Top)
    bool operator==(const Padding&) const = default;
};

class Layout : public Part {
public:
    MEMBER_ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

    const engine::Padding& Padding() const { return _padding; }
    void SetPadding(engine::Padding padding) { Set(_padding, padding, &Layout::Rearrange); }
    Align Alignment() const { return _alignment; }
    void SetAlignment(Align alignment) { Set(_alignment, alignment, &Layout::Rearrange); }
    void Describe(Fields& fields);  // "Padding": one number or four, "Alignment"

    virtual Vector2 ContentSize(float width) const = 0;  // padding included, when it gets this width
    virtual void Arrange() = 0;

protected:
    Layout() : Part(Role::Layout) {}
    std::vector<Rectangle*> Children() const;  // that take room
    Vector2 Inside() const;                    // the room within the padding
    // Where a block of this size begins, so that it lies as aligned: its upper left corner.
    Vector2 Corner(Vector2 block) const;
    static void Put(Rectangle& child, Vector2 corner, Vector2 size);  // from the upper left corner, y down

private:
    void OnResized() override { Rearrange(); }
    engine::Padding _padding;
    Align _alignment = Align::TopLeft;
};

// Equal cells, row by row: as many in a row as fit, or a fixed number of columns.
class GridLayout final : public Layout {
public:
    Vector2 CellSize() const { return _cellSize; }
    void SetCellSize(Vector2 size) { Set(_cellSize, size, &GridLayout::Rearrange); }
    Vector2 Spacing() const { return _spacing; }
    void SetSpacing(Vector2 spacing) { Set(_spacing, spacing, &GridLayout::Rearrange); }
    void Describe(Fields& fields);

private:
    int ColumnsIn(float width) const;
    Vector2 BlockSize(int columns, std::size_t cells) const;
    Vector2 ContentSize(float width) const override;
    void Arrange() override;
    Vector2 _cellSize{100, 100}, _spacing;
    int _columns = 0;  // as many as fit
};

// Side by side, or one below the other. Children keep their size, unless it Stretches them to the whole breadth, or
// Shares out the room that is left.
class LineLayout : public Layout {
public:
    float Spacing() const { return _spacing; }
    void SetSpacing(float spacing) { Set(_spacing, spacing, &LineLayout::Rearrange); }
    void SetStretches(bool stretches) { Set(_stretches, stretches, &LineLayout::Rearrange); }
    void SetShares(bool shares) { Set(_shares, shares, &LineLayout::Rearrange); }
    void Describe(Fields& fields);

protected:
    explicit LineLayout(bool upright) : _upright(upright) {}

private:
    Vector2 SizeOf(const Rectangle& child, float breadth) const;
    Vector2 ContentSize(float width) const override;
    void Arrange() override;
    bool _upright, _stretches = false, _shares = false;
    float _spacing = 0;
};
class RowLayout final : public LineLayout {
public:
    RowLayout() : LineLayout(false) {}
};
class ColumnLayout final : public LineLayout {
public:
    ColumnLayout() : LineLayout(true) {}
};

// What an element asks of the layout above it; a negative length asks nothing.
class PreferredSize final : public Part {
public:
    PreferredSize() : Part(Role::Preference) {}
    float Width() const { return _width; }
    void SetWidth(float width) { Set(_width, width, &PreferredSize::Rearrange); }
    float Height() const { return _height; }
    void SetHeight(float height) { Set(_height, height, &PreferredSize::Rearrange); }
    bool Ignored() const { return _ignored; }  // the layout leaves this element alone
    void Describe(Fields& fields);

private:
    float _width = -1, _height = -1;
    bool _ignored = false;
};

// Gives its element the size of its content: of the text, image or layout on it.
class Fitter final : public Part {
public:
    Fitter() : Part(Role::Fitter) {}
    bool FitsWidth() const { return _width; }
    bool FitsHeight() const { return _height; }
    void Describe(Fields& fields);  // "Width", "Height"

private:
    void OnResized() override { Rearrange(); }
    bool _width = false, _height = true;
};

// Keeps width to height: inside the parent, over all of it, or by one side.
class Aspect final : public Part {
public:
    MEMBER_ENUM(Mode, Inside, Over, ByHeight, ByWidth)

    Aspect() : Part(Role::Aspect) {}
    void Describe(Fields& fields);
    void Arrange();
    Vector2 Kept(Vector2 size) const;  // with one side set by the other, for the modes that do so

private:
    void OnResized() override { Rearrange(); }
    Mode _mode = Mode::Inside;
    float _ratio = 1;  // width to height
};

void ArrangeTree(Rectangle& rectangle);  // for Interface

}  // namespace engine
