#pragma once
#include "engine/render/Renderer.h"

namespace engine {

// A ribbon through points, turned to the camera. Its points may be rewritten every frame. On an element of the
// interface it is drawn there, in the elements' order.
class Line final : public Renderer {
public:
    const std::vector<Vector3>& Points() const { return _points; }
    void SetPoints(std::vector<Vector3> points);
    void SetPoint(std::size_t index, Vector3 point);  // the list grows as needed
    float Width() const { return _width; }
    void SetWidth(float width);
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { _color = color; }
    bool InWorld() const { return _inWorld; }  // or in its object's space
    void SetInWorld(bool inWorld);
    void Describe(Fields& fields);

protected:
    void OnEnable() override;

private:
    Bounds ContentBounds() const override;
    const Transform* Base() const override;
    void Draw(DrawList& list) override;
    std::vector<Vector3> _points;
    float _width = 0.1f;
    engine::Color _color;
    bool _inWorld = true;
};

}  // namespace engine
