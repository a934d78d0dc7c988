/*
 * Gives each rectangle a layer by comparing it with those added before it. A grid over the area
 * keeps the comparisons few: small things are listed in each square they touch, large ones in a
 * list of their own. Begin sets the area and empties the lists, so it comes before the first Add
 * of a round.
 */
#include "engine/gui/Stacking.h"

namespace engine {

void Stacking::Begin(const Rect& area) {
    _area = area;
    _all.clear(), _wide.clear();
    for (auto& square : _squares) square.clear();
}

// The lowest layer from `layer` on that lies above all of these which it covers, or with those that look like it.
int Stacking::Over(const std::vector<Thing>& things, const Rect& bounds, int look, int layer) {
    for (const Thing& thing : things) {
        // Over a thing on layer 2, the same look may stay on 2 while another needs 3. The result
        // is a maximum, so meeting a thing in several squares does no harm.
        const int above = thing.layer + (thing.look != look);
        if (above > layer && thing.bounds.x < bounds.Max().x && thing.bounds.Max().x > bounds.x &&
            thing.bounds.y < bounds.Max().y && thing.bounds.Max().y > bounds.y)
            layer = above;
    }
    return layer;
}

int Stacking::Add(const Rect& bounds, int look) {
    auto square = [](float place, float from, float length, int count) {
        return static_cast<int>(
            std::clamp((place - from) / length * static_cast<float>(count), 0.f, static_cast<float>(count - 1)));
    };
    const int left = square(bounds.x, _area.x, _area.width, Across),
              right = square(bounds.Max().x, _area.x, _area.width, Across);
    const int low = square(bounds.y, _area.y, _area.height, Up),
              high = square(bounds.Max().y, _area.y, _area.height, Up);
    // Beyond 64 squares one pass over everything replaces the walk through the grid.
    const bool wide = (right - left + 1) * (high - low + 1) > 64;
    int layer = Over(wide ? _all : _wide, bounds, look, 0);
    for (int y = low; !wide && y <= high; ++y)
        for (int x = left; x <= right; ++x) layer = Over(_squares[y * Across + x], bounds, look, layer);

    const Thing thing{bounds, look, layer};
    _all.push_back(thing);
    if (wide) _wide.push_back(thing);
    for (int y = low; !wide && y <= high; ++y)
        for (int x = left; x <= right; ++x) _squares[y * Across + x].push_back(thing);
    return layer;
}

}  // namespace engine
