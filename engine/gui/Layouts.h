#pragma once
// What arranges elements by itself, once a frame; Interface::Rebuild does it at once. Inactive and destroyed children
// take no room. A layout places its children and gives them their size; a Fitter gives its own element the size of its
// content.

#include "engine/scene/Component.h"

namespace engine {

struct Padding {
    float left = 0, bottom = 0, right = 0, top = 0;
    FIELDS(left, bottom, right, top)
    bool operator==(const Padding&) const = default;
};

class Layout : public Component {
public:
    MEMBER_ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

    engine::Padding Padding() const { return _padding; }
    void SetPadding(engine::Padding padding) { Set(_padding, padding); }
    Align Alignment() const { return _alignment; }
    void SetAlignment(Align alignment) { Set(_alignment, alignment); }
    void Describe(Fields& fields);  // "Padding": one number or four, "Alignment"

protected:
    void OnEnable() override { Changed(); }
    void OnDisable() override { Changed(); }
    void Changed();
    template <class T>
    void Set(T& field, T value) {
        if (field == value) return;
        field = value;
        Changed();
    }

private:
    friend class Interface;
    virtual Vector2 ContentSize(float width) const = 0;  // what it asks for, padding included, when it gets this width
    virtual void Arrange() = 0;
    engine::Padding _padding;
    Align _alignment = Align::TopLeft;
};

// Equal cells, row by row, as many in a row as fit, or a fixed number of columns.
class GridLayout final : public Layout {
public:
    Vector2 CellSize() const { return _cellSize; }
    void SetCellSize(Vector2 size) { Set(_cellSize, size); }
    Vector2 Spacing() const { return _spacing; }
    void SetSpacing(Vector2 spacing) { Set(_spacing, spacing); }
    int Columns() const { return _columns; }  // 0: as many as fit
    void SetColumns(int columns) { Set(_columns, columns); }
    void Describe(Fields& fields);

private:
    Vector2 ContentSize(float width) const override;
    void Arrange() override;
    Vector2 _cellSize{100, 100}, _spacing;
    int _columns = 0;
};

// Side by side, or one below the other. Children keep their size, unless Stretches gives them the whole breadth, and
// Shares the room that is left over.
class LineLayout : public Layout {
public:
    float Spacing() const { return _spacing; }
    void SetSpacing(float spacing) { Set(_spacing, spacing); }
    bool Stretches() const { return _stretches; }
    void SetStretches(bool stretches) { Set(_stretches, stretches); }
    bool Shares() const { return _shares; }
    void SetShares(bool shares) { Set(_shares, shares); }
    void Describe(Fields& fields);

protected:
    explicit LineLayout(bool upright) : _upright(upright) {}

private:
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

// What an element asks of the layout above it, in place of what its content asks; negative values ask nothing.
class PreferredSize final : public Component {
public:
    float Width() const { return _width; }
    void SetWidth(float width);
    float Height() const { return _height; }
    void SetHeight(float height);
    bool Ignored() const { return _ignored; }  // the layout leaves this element alone
    void SetIgnored(bool ignored);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    void OnDisable() override;
    float _width = -1, _height = -1;
    bool _ignored = false;
};

// Gives its element the size of its content: of a text, image or layout on it.
class Fitter final : public Component {
public:
    bool FitsWidth() const { return _width; }
    bool FitsHeight() const { return _height; }
    void SetFits(bool width, bool height);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    bool _width = false, _height = true;
};

// Width to height stays the same: inside the parent, or covering it.
class Aspect final : public Component {
public:
    MEMBER_ENUM(Mode, FitInside, Cover, WidthFollows, HeightFollows)
    float Ratio() const { return _ratio; }
    void SetRatio(float widthToHeight);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    Mode _mode = Mode::FitInside;
    float _ratio = 1;
};

}  // namespace engine
