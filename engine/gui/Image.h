#pragma once
#include "engine/gui/Graphic.h"
#include "engine/render/Sheet.h"

namespace engine {

// A sprite over the element's rectangle; without one, a plain area in its colour.
class Image final : public Graphic {
public:
    const std::shared_ptr<engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<engine::Sprite> sprite) { Set(_sprite, sprite, &Image::Renewed); }
    const std::string& SpriteName() const;  // empty without one
    void SetNativeSize();                   // one unit for a pixel

    // Simple: pulled over the rectangle. Sliced: its borders keep their width. Filled: a part of it shows,
    // from an edge with its borders kept too.
    MEMBER_ENUM(Drawing, Simple, Sliced, Filled)
    Drawing GetDrawing() const { return _drawing; }
    void SetDrawing(Drawing drawing) { Set(_drawing, drawing, &Image::Repaint); }
    void SetKeepsAspect(bool keeps) { Set(_keepsAspect, keeps, &Image::Repaint); }  // without a sprite it shows nothing

    // How a filled image grows: from an edge, around its middle, or as half or quarter of a circle about an edge or
    // corner.
    MEMBER_ENUM(Fill, Left, Right, Bottom, Top, Circle, CircleFromRight, CircleFromBottom, CircleFromLeft,
                HalfAboutLeft, HalfAboutTop, HalfAboutRight, HalfAboutBottom, QuarterAboutBottomLeft,
                QuarterAboutTopLeft, QuarterAboutTopRight, QuarterAboutBottomRight)
    void SetFill(Fill fill) { Set(_fill, fill, &Image::Repaint); }
    void SetClockwise(bool clockwise) { Set(_clockwise, clockwise, &Image::Repaint); }
    float FillAmount() const { return _amount; }  // 0 to 1
    void SetFillAmount(float amount) { Set(_amount, Clamp01(amount), &Image::Repaint); }

    // Sprite pixels of less alpha let touches through. The image's own colour doesn't count.
    void SetHitAlpha(float alpha) { _hitAlpha = alpha; }
    float AlphaAt(Vector2 point) const;  // of the sprite, at a point of the rectangle seen from the pivot
    Sheet::Stencil Stencil(const Matrix& place) const;  // of the sprite; `place` leads to the canvas

    Vector2 ContentSize(float width) const override;
    void Describe(Fields& fields);

private:
    void Draw(Painter& painter) override;
    bool Covers(Vector2 point) const override { return _hitAlpha <= 0 || AlphaAt(point) >= _hitAlpha; }
    void Renewed() { Repaint(), Rearrange(); }
    Rect Area() const;
    bool KeepsBorders() const;
    Sheet::Stencil Slices(const Rect& area) const;  // where the borders cut

    std::shared_ptr<engine::Sprite> _sprite;
    Drawing _drawing = Drawing::Simple;
    Fill _fill = Fill::Left;
    bool _clockwise = true, _keepsAspect = false;
    float _amount = 1, _hitAlpha = 0;
};

// Any texture, also a camera's target.
class TextureImage final : public Graphic {
public:
    const std::shared_ptr<engine::Texture>& Texture() const { return _texture; }
    void SetTexture(std::shared_ptr<engine::Texture> texture) { Set(_texture, texture, &TextureImage::Repaint); }
    void Describe(Fields& fields);

private:
    void Draw(Painter& painter) override;
    std::shared_ptr<engine::Texture> _texture;
    Rect _area{0, 0, 1, 1};  // shares of the texture
};

}  // namespace engine
