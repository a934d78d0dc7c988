#pragma once
#include "engine/gui/Graphic.h"

namespace engine {

// A sprite over the element's rectangle; without one, a plain area in its colour.
class Image final : public Graphic {
public:
    const std::shared_ptr<engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<engine::Sprite> sprite);
    const std::string& SpriteName() const;  // empty without one

    // Plain: pulled over the rectangle. Sliced: its borders keep their size. Filled: a part of it shows.
    MEMBER_ENUM(Drawing, Plain, Sliced, Filled)
    Drawing GetDrawing() const { return _drawing; }
    void SetDrawing(Drawing drawing);
    bool KeepsAspect() const { return _keepsAspect; }
    void SetKeepsAspect(bool keeps);

    // Which way a filled image grows, and from where. Circles turn clockwise unless told.
    MEMBER_ENUM(Fill, FromLeft, FromRight, FromBottom, FromTop, Around, AroundLeft, AroundRight, AroundBottom,
                AroundTop, AroundBottomLeft, AroundTopLeft, AroundTopRight, AroundBottomRight)
    Fill GetFill() const { return _fill; }
    void SetFill(Fill fill, bool clockwise = true);
    float FillAmount() const { return _amount; }
    void SetFillAmount(float amount);  // 0 to 1

    void SetNativeSize();  // one unit for a pixel

    // Sprite pixels of less alpha let touches through, whatever the image's own colour.
    float HitAlpha() const { return _hitAlpha; }
    void SetHitAlpha(float alpha) { _hitAlpha = alpha; }

    void Describe(Fields& fields);

private:
    std::shared_ptr<engine::Sprite> _sprite;
    Drawing _drawing = Drawing::Plain;
    Fill _fill = Fill::FromLeft;
    bool _clockwise = true, _keepsAspect = false;
    float _amount = 1, _hitAlpha = 0;
};

// Any texture, also a camera's target.
class TextureImage final : public Graphic {
public:
    const std::shared_ptr<engine::Texture>& Texture() const { return _texture; }
    void SetTexture(std::shared_ptr<engine::Texture> texture);
    Rect Area() const { return _area; }  // shares of the texture
    void SetArea(Rect area);
    void Describe(Fields& fields);

private:
    std::shared_ptr<engine::Texture> _texture;
    Rect _area{0, 0, 1, 1};
};

}  // namespace engine
