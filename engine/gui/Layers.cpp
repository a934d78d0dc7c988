/*
 * Gives every added rectangle the lowest layer that keeps it right above the earlier ones it
 * overlaps. A coarse grid over the area limits the comparisons to things in the same squares.
 * Begin() empties the grid for a new area, and things must then be added from back to front.
 */
#include "engine/gui/Layers.h"

namespace engine {

void Layers::Begin(const Rect& area) {
    _area = area;
    for (auto& square : _squares) square.clear();
}

int Layers::Add(const Rect& bounds, int look) {
    auto square = [](float place, float from, float length, int count) {
        return static_cast<int>(
            std::clamp((place - from) / length * static_cast<float>(count), 0.f, static_cast<float>(count - 1)));
    };
    // Clamping puts whatever reaches beyond the area into the outermost squares, so it is still
    // compared.
    const int left = square(bounds.x, _area.x, _area.width, Across),
              right = square(bounds.Max().x, _area.x, _area.width, Across);
    const int low = square(bounds.y, _area.y, _area.height, Up),
              high = square(bounds.Max().y, _area.y, _area.height, Up);
    int layer = 0;
    for (int y = low; y <= high; ++y)
        for (int x = left; x <= right; ++x) {
            for (const Thing& thing : _squares[y * Across + x]) {
                // Over a thing in layer 2, the same look may stay in 2, while another look must go
                // to 3. Touching edges don't count as overlap.
                const int above = thing.layer + (thing.look != look);
                if (above > layer && thing.bounds.x < bounds.Max().x && thing.bounds.Max().x > bounds.x &&
                    thing.bounds.y < bounds.Max().y && thing.bounds.Max().y > bounds.y)
                    layer = above;
            }
        }
    for (int y = low; y <= high; ++y)
        for (int x = left; x <= right; ++x) _squares[y * Across + x].push_back({bounds, look, layer});
    return layer;
}

}  // namespace engine
