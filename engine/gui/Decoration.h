#pragma once
#include "engine/gui/Part.h"

#include <vector>

namespace engine {

// An outline or a shadow behind the text and image on its object. One object may have several, each with its own switch.
class Decoration : public Part {
public:
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { Set(_color, color, &Decoration::Repaint); }
    virtual std::vector<Vector2> Copies() const = 0;  // where a picture is drawn again in its colour
    virtual float Width() const { return 0; }         // by which letters are fatter

protected:
    explicit Decoration(engine::Color color) : Part(Role::Decoration), _color(color) {}
    engine::Color _color;
};

class Outline final : public Decoration {
public:
    Outline() : Decoration({0, 0, 0, 1}) {}
    float Width() const override { return _width; }
    void SetWidth(float units) { Set(_width, units, &Outline::Repaint); }
    std::vector<Vector2> Copies() const override;
    void Describe(Fields& fields);

private:
    float _width = 2;
};

class Shadow final : public Decoration {
public:
    Shadow() : Decoration({0, 0, 0, 0.5f}) {}
    void SetOffset(Vector2 units) { Set(_offset, units, &Shadow::Repaint); }
    std::vector<Vector2> Copies() const override { return {_offset}; }
    void Describe(Fields& fields);

private:
    Vector2 _offset{0, -2};
};

}  // namespace engine
