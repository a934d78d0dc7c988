#pragma once
#include "engine/render/Renderer.h"

namespace engine {

class Writing;

// Letters standing in the world around its place, read by a viewer who looks along their +z.
class Text3D final : public Renderer {
public:
    const std::string& Text() const { return _text; }
    void SetText(std::string text);
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { _color = color; }
    float Size() const { return _size; }  // height of a line, in metres
    void SetSize(float metres);
    void Describe(Fields& fields);

private:
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    const Writing& Written() const;
    std::string _text;
    engine::Color _color;
    float _size = 0.3f;
    float _outline = 0;  // a share of the size
    mutable std::shared_ptr<Writing> _writing;
};

}  // namespace engine
