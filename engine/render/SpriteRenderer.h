#pragma once
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"

namespace engine {

// A sprite standing in the world, read from behind its back: for a viewer who looks along its +z.
class SpriteRenderer final : public Renderer {
public:
    const std::shared_ptr<engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<engine::Sprite> sprite);
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { _color = color; }
    float Alpha() const { return _color.a; }
    void SetAlpha(float alpha) { _color.a = alpha; }
    // Drawn width and height, apart from the scale; borders keep theirs. Unset, the sprite's own.
    Vector2 Size() const;
    void SetSize(Vector2 metres);
    void Describe(Fields& fields);

private:
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    std::shared_ptr<engine::Sprite> _sprite;
    engine::Color _color;
    std::optional<Vector2> _size;
};

}  // namespace engine
