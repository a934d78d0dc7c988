#pragma once

namespace engine {
class Rectangle;
}

namespace menus {

// A bar of the interface, laid between two points of the screen.
class Line final {
public:
    explicit Line(engine::Rectangle& bar) : _bar(bar) {}
    void Draw(float x1, float y1, float x2, float y2);

private:
    engine::Rectangle& _bar;
};

}  // namespace menus
