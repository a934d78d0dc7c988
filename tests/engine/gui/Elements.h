/*
 * Gives a GUI test a world with one canvas in it, under which rectangles and touchable images are
 * placed by name, position and size.
 */
#pragma once
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/PointerEvents.h"
#include "engine/gui/Rectangle.h"
#include "engine/input/Touches.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

namespace engine {

// A screen of 1280 x 720 units and pixels, and short ways to put something on it.
struct Elements {
    explicit Elements(World& world) : Screen(world.Make("Screen")) { Screen.Add<Canvas>(); }
    SceneObject& Screen;

    // The position counts from the parent's middle: on the screen, {-300, 0} with a width of 600
    // spans 40 to 640.
    static Rectangle& Place(SceneObject& parent, std::string name, Vector2 at, Vector2 size) {
        Rectangle& made = *parent.AddChild(std::move(name)).GetRectangle();
        made.SetSize(size);
        made.SetAnchoredPosition(at);
        return made;
    }
    static SceneObject& Area(SceneObject& parent, std::string name, Vector2 at, Vector2 size) {  // that catches touches
        SceneObject& made = Place(parent, std::move(name), at, size).Object();
        made.Add<Image>().SetCatchesTouches(true);
        return made;
    }
};

// TestWorld has to stay the first base: bases are built in this order, and Elements needs the
// finished World that **this yields.
struct ScreenWorld : TestWorld, Elements {
    ScreenWorld() : Elements(**this) {}
};

}  // namespace engine
