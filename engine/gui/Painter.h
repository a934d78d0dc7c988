#pragma once
#include "engine/render/Sheet.h"

namespace engine {

// Takes down what one element shows, in its own space, as four-cornered pieces.
class Painter final {
public:
    struct Run {  // of pieces that are drawn alike
        std::shared_ptr<Texture> Picture;
        std::shared_ptr<Material> Look;
        std::size_t Pieces = 0;
        bool operator==(const Run&) const = default;
    };

    // `place` leads from the element's space to the canvas's, `alpha` is that of the groups around it.
    void Begin(const Matrix& place, float alpha, std::shared_ptr<Material> look, const Rect* clip);
    // A flat canvas, whose pixels are known: letters can stand on them.
    void SetPixels(float inUnit, Vector2 middle) { _inUnit = inUnit, _middle = middle; }

    bool Sees(const Rect& area) const;  // false when it lies outside the masks
    Color32 Shade(Color color) const { return color.WithAlpha(color.a * _alpha); }

    void Piece(const std::shared_ptr<Texture>& picture, const Rect& at, const Rect& uv, Color32 color);
    void Piece(const std::shared_ptr<Texture>& picture, const Vector2 (&at)[4], const Vector2 (&uv)[4], Color32 color);

    // Pixels in one of the element's units; 0 when it is turned, tilted or in the world.
    float PixelScale() const { return _pixelScale; }
    float RoughScale() const { return _roughScale; }  // about so many, also when it is turned
    Vector2 ToPixel(Vector2 point) const;
    void PixelPiece(const std::shared_ptr<Texture>& picture, const Rect& at, const Rect& uv, Color32 color);

    Rect Bounds() const;                          // of all pieces, on the canvas
    const Rect& Solid() const { return _solid; }  // there, what a large piece hides wholly

    // An element whose size changes just now is drawn roughly, and again when it rests.
    bool Resting = true, Rough = false;

    std::vector<Sheet::Corner> Corners;
    std::vector<Run> Runs;

private:
    void Count(const std::shared_ptr<Texture>& picture);
    Matrix _place;
    float _alpha = 1, _inUnit = 0, _pixelScale = 0, _roughScale = 0;
    Vector2 _middle;
    const Rect* _clip = nullptr;
    std::shared_ptr<Material> _look;
    Rect _solid;
};

}  // namespace engine
