/*
 * Works out where the middle of a bubble goes so that it stands beside an element, on the side
 * towards the screen's middle. Coordinates are measured from that middle and sizes are halves. One
 * axis moves the bubble clear of the element, the other lets it slide along the edge, and for the
 * nearest side the result is then kept on the screen.
 */
#include "game/items/bubbles/BesideOf.h"

#include <algorithm>
#include <cmath>

namespace items {

using engine::Vector2;

namespace {

constexpr float Gap = 30, Overlap = 50;

// Keeps one coordinate on the screen, and the bubble on the inner side of the element's middle.
float Correct(float place, float element, float half, float screen) {
    place = place > 0 ? std::min(place, screen - half) : std::max(place, half - screen);
    // Applied after the screen limit, so this rule wins where the two disagree.
    return element > 0 ? std::min(place, element - half) : std::max(place, element + half);
}

}  // namespace

Vector2 BesideOf(Vector2 element, Vector2 elementHalf, Vector2 bubbleHalf, Vector2 screenHalf, BubbleSide side) {
    // Points from the element to the screen's middle, while reach is the distance at which the two
    // rectangles stand a gap apart.
    const Vector2 way = -element, reach = bubbleHalf + elementHalf + Vector2{Gap, Gap};
    const Vector2 least = elementHalf + Vector2{Overlap, Overlap};
    const auto slide = [](float along, float across, float slope, float reach, float least) {
        // Limits the slide to the bubble's half size less 20, the overlap minus the gap, so the
        // bubble still extends past the element's middle. A half height of 100 allows 80.
        const float most = std::max(reach - least, 0.f);
        // An element level with the middle on the other axis gets no slide, which also avoids
        // dividing by zero.
        return across == 0 ? 0 : std::clamp(along / std::abs(across) * slope * reach, -most, most);
    };
    // For an element at 300, 100 with halves of 50 and a bubble of 200 by 100, 20000 < 30000
    // chooses left or right. The bubble goes to 300 - 280 = 20 across and, with the slide limited
    // to 80, to 100 - 80 = 20 along.
    if (side == BubbleSide::Nearest)
        side = std::abs(way.y) * bubbleHalf.x < std::abs(way.x) * bubbleHalf.y ? BubbleSide::LeftOrRight
                                                                               : BubbleSide::AboveOrBelow;
    else
        screenHalf = {};  // the bubble keeps to its side, come what may
    Vector2 place = element;
    if (side == BubbleSide::LeftOrRight) {
        place.x += std::copysign(reach.x, way.x);
        place.y += slide(way.y, way.x, bubbleHalf.x / bubbleHalf.y, reach.y, least.y);
    } else {
        place.y += std::copysign(reach.y, way.y);
        place.x += slide(way.x, way.y, bubbleHalf.y / bubbleHalf.x, reach.x, least.x);
    }
    // A zero size marks a side that the caller fixed, for which the bubble may reach past the
    // screen.
    if (screenHalf == Vector2()) return place;
    return {Correct(place.x, element.x, bubbleHalf.x, screenHalf.x),
            Correct(place.y, element.y, bubbleHalf.y, screenHalf.y)};
}

}  // namespace items
