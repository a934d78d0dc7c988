#pragma once
#include "engine/core/Maths.h"

#include <vector>

namespace engine {

// Sorts what is drawn from back to front into layers, so that things that look alike are drawn in one go although others
// stand between them. Each lies on the lowest layer where nothing different that it covers is drawn with or after it.
class Stacking final {
public:
    void Begin(const Rect& area);  // the lists' memory stays
    // Called from back to front; `look` tells what is drawn alike.
    int Add(const Rect& bounds, int look);

private:
    static constexpr int Across = 32, Up = 18;
    struct Thing {
        Rect bounds;
        int look, layer;
    };
    static int Over(const std::vector<Thing>& things, const Rect& bounds, int look, int layer);
    Rect _area;
    std::vector<Thing> _all, _wide;
    std::vector<Thing> _squares[Across * Up];  // what touches each, but for the wide ones
};

}  // namespace engine
