#pragma once
// Flat pictures from text: layers of forms with fills, lines, light and shade. Each form tells its distance to any
// point, so edges are smooth at every size. Points are pixels from the middle, y up.

#include "engine/render/Texture.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/Recipe.h"

#include <functional>
#include <memory>
#include <string>
#include <utility>

namespace engine {

class Drawing final {
public:
    using Reader = std::function<const Recipe&(const std::string& sprite)>;

    // `density`: texture pixels for each pixel of the recipe.
    static std::shared_ptr<Texture> Draw(const Recipe& recipe, float density, const Reader& read);
    static std::pair<int, int> Sides(const Recipe& recipe, float density);  // of that texture

private:
    Drawing(int width, int height, float density, const Reader& read);
    struct Pen {
        Vector2 At;
        float Turn = 0, Scale = 1, Alpha = 1;
        bool Flip = false;
        Palette::Exchange Colors;
        Vector2 Inside(Vector2 point) const;  // from the picture's space to the layer's
    };
    void Layers(const Recipe& layers, const Pen& pen);
    void Layer(const Recipe& recipe, const Pen& pen);
    void Fill(const Recipe& recipe, const Pen& pen);
    void PlacePhotograph(const Recipe& recipe, const Pen& pen);
    void Cover(std::size_t pixel, Color color);
    Color Named(const std::string& color, const Pen& pen) const;

    int _width, _height;
    float _density;
    const Reader& _read;
    std::vector<Color> _pixels;
    std::vector<const Recipe*> _within;  // the drawings that are being made, each for the one before
};

}  // namespace engine
