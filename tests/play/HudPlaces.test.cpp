// The HUD's places, as empty frames over the real controls, on each shape of screen. What hangs in the HUD `use`s one.

#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Place {
    std::string Name;
    Rect On;
};

// In the canvas's units. Of a round button only the square within it counts: its corners are free.
Place PlaceOf(const SceneObject& object, bool round) {
    const auto corners = object.Get<Rectangle>()->Corners();
    Rect rect{corners[0].x, corners[0].y, corners[2].x - corners[0].x, corners[2].y - corners[0].y};
    const float spare = round ? rect.width * 0.146f : 0.5f;
    return {object.Name(), {rect.x + spare, rect.y + spare, rect.width - 2 * spare, rect.height - 2 * spare}};
}
bool Overlap(const Rect& a, const Rect& b) {
    return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}

}  // namespace

TEST(HudPlaces, LeaveRoomForEachOtherTheControlsAndTheCrosshair) {
    AfterStory game;
    game.Seconds(1);
    SceneObject& controls = game.GetWorld().Find<actions::UIHudControlsPanel>()->Object();
    auto& resources = game.GetWorld().Get<Resources>();
    SceneObject& hud = game.GetWorld().Find<ui::UIHudController>()->Object();
    std::vector<SceneObject*> frames;
    for (const std::string& file : resources.List("templates/Hud")) {
        const std::string name = file.substr(0, file.find('.'));
        frames.push_back(&Instantiate(resources.Get<Template>("Hud/" + name)->Object(), &hud));
        SceneObject& frame = Instantiate(resources.Get<Template>("Kit/Page/Place")->Object(), frames.back());
        frame.Child("Name")->Get<Text>()->SetText(name);
    }
    for (SceneObject* button : controls.Children()) button->SetActive(true);

    for (const auto& [width, height] : {std::pair(1280, 720), {1600, 720}, {960, 720}}) {
        game.GetWorld().Get<Window>().SetSize(width, height);
        game.Frames(3);
        game.Screenshot("hud-places-" + std::to_string(width));
        std::vector<Place> places{{"crosshair", {-60, -60, 120, 120}}};
        for (SceneObject* frame : frames) places.push_back(PlaceOf(*frame, false));
        for (SceneObject* button : controls.Children())
            if (button->Name() != "Look" && button->Name() != "Fly")  // that stands in the place "Flight"
                places.push_back(PlaceOf(button->Name() == "Stick" ? *button->Child("Base") : *button, true));
        places.push_back(PlaceOf(*game.GetWorld().Find("StealthButton"), true));
        for (std::size_t i = 0; i < places.size(); ++i)
            for (std::size_t j = 0; j < i; ++j)
                EXPECT_FALSE(Overlap(places[i].On, places[j].On))
                    << places[i].Name << " lies over " << places[j].Name << " at " << width;
    }
}
