#include "engine/gui/Button.h"
#include "engine/gui/Decoration.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/shapes/Palette.h"
#include "tests/engine/gui/Elements.h"

#include <filesystem>

using namespace engine;

// The kit as players see it: look at build/pictures/Window*.png and Controls.png.
namespace look {

// An item that a finger carries from cell to cell.
struct Cell final : Component, IPointerDown, IDragBegin, IDragMove, IDragEnd {
    static inline SceneObject* ghost;
    Image& Icon() const { return *Object().Child("Icon")->Get<Image>(); }
    void OnPointerDown(PointerEvent&) override {
        for (SceneObject* cell : Object().Parent()->Children()) cell->Child("Chosen")->SetActive(cell == &Object());
    }
    void OnBeginDrag(PointerEvent& event) override {
        ghost->SetActive(true);
        ghost->Get<Image>()->SetSprite(Icon().Sprite());
        Icon().SetAlpha(0.35f);
        OnDrag(event);
    }
    void OnDrag(PointerEvent& event) override {
        ghost->GetTransform().SetPosition(GetWorld().Get<Interface>().FromScreen(event.Position));
    }
    void OnEndDrag(PointerEvent& event) override {
        ghost->SetActive(false);
        Icon().SetAlpha(1);
        Cell* target = event.Entered ? event.Entered->Get<Cell>() : nullptr;
        if (!target) return;
        const auto sprite = target->Icon().Sprite();
        target->Icon().SetSprite(Icon().Sprite());
        Icon().SetSprite(sprite);
        for (Cell* cell : {this, target}) cell->Icon().Object().SetActive(cell->Icon().Sprite() != nullptr);
    }
};

}  // namespace look
COMPONENT(look::Cell)

namespace {

struct KitWorld : ScreenWorld {
    SceneObject& Make(const std::string& name, SceneObject& parent, std::string as = "") {
        SceneObject& made = Instantiate((*this)->Get<Resources>().Get<Template>(name)->Object(), {.Parent = &parent});
        if (!as.empty()) made.SetName(std::move(as));
        return made;
    }
    void Show(SceneObject& in, const char* sprite) {
        in.Get<Image>()->SetSprite((*this)->Get<Resources>().Get<Sprite>(sprite));
        in.SetActive(true);
    }
    static Color Of(const char* name) { return *Palette::Get().Find(name); }
    Rectangle& Colored(SceneObject& parent, const char* color, Vector2 at, Vector2 size) {
        Rectangle& made = Place(parent, color, at, size);
        made.Object().Add<Image>().SetColor(Of(color));
        return made;
    }
    void Land() {  // something to stand in front of
        for (int i = 0; i < 24; ++i) {
            const float share = static_cast<float>(i) / 23;
            Colored(Screen, "sky", {0, 345 - 15.f * static_cast<float>(i)}, {1280, 31})
                .Object()
                .Get<Image>()
                ->SetColor(Lerp(Of("dark sky"), Of("light sky"), share));
        }
        Colored(Screen, "light sand", {0, -100}, {1280, 210});
        Colored(Screen, "sand", {0, -180}, {1280, 190});
        Colored(Screen, "dark sand", {0, -290}, {1280, 150});
    }
    void Picture(const std::string& name) {
        Frames(3);
        std::filesystem::create_directories("build/pictures");
        EXPECT_TRUE((*this)->Get<Graphics>().Screenshot("build/pictures/" + name + ".png"));
    }
};

}  // namespace

TEST(Look, AWindowWithAListOfCells) {
    KitWorld world;
    world.Land();
    SceneObject& main = *world.Make("Kit/Popup", world.Screen).Child("Main");
    main.Child("Title/Text")->Get<Text>()->SetText("Backpack");

    SceneObject& place = world.Place(main, "Place", {-162, 22}, {486, 348}).Object();
    SceneObject& list = world.Make("Kit/List", place);
    const char* sprites[] = {"Tools/BigAxe", "Tools/Flask", "Parts/Barrel", "Parts/Crate", "Land/Rock"};
    for (int i = 0; i < 23; ++i) {
        SceneObject& cell = world.Make("Kit/Cell", *list.Child("Content"));
        cell.Add<look::Cell>();
        if (i % 7 == 5) continue;
        world.Show(*cell.Child("Icon"), sprites[i * 3 % 5]);
        if (i % 5) cell.Child("Text")->Get<Text>()->SetText(std::to_string(i * 7 % 23 + 2));
    }

    SceneObject& side = world.Place(main, "Side", {255, 17}, {300, 340}).Object();
    SceneObject& words = world.Make("Kit/Words", side);
    words.Get<Text>()->SetAlignment(Text::Align::TopLeft);
    words.Get<Text>()->SetText(
        "<b>Big axe</b>\nFells <color=dark rust>dry trees</color> in <link=wood>four strokes</link>.\n"
        "Топор · Τσεκούρι · ขวาน\nकुल्हाड़ी · 大斧頭 · 도끼 · おの");
    SceneObject& buttons = world.Make("Kit/Buttons", main);
    buttons.GetRectangle()->SetAnchoredPosition({0, -214});
    for (const char* name : {"Use", "Split", "Throw away"}) {
        SceneObject& button = world.Make("Kit/Button", buttons, name);
        button.Child("Text")->Get<Text>()->SetText(name);
    }
    world.Show(*buttons.Child("Split"), "Kit/ButtonSky");
    world.Show(*buttons.Child("Throw away"), "Kit/ButtonCanvas");
    SceneObject& ghost = world.Place(world.Screen, "Ghost", {}, {110, 110}).Object();
    ghost.Add<Image>().SetKeepsAspect(true);
    ghost.Add<Shadow>().SetOffset({5, -9});
    ghost.SetActive(false);
    look::Cell::ghost = &ghost;

    // The crate goes to the empty cell.
    world.Frame();
    const auto cells = list.Child("Content")->Children();
    Finger finger(*world);
    finger.Down(*cells[6]), finger.Move(Finger::PlaceOf(*cells[5]) + Vector2{-34, 22});
    world.Picture("Window");
    finger.Up();
    world.Frames(2);
    EXPECT_EQ("Crate", cells[5]->Child("Icon")->Get<Image>()->SpriteName());
    EXPECT_FALSE(cells[6]->Child("Icon")->Active());

    for (const auto& [name, width, height] : {std::tuple("WindowPhone", 2340, 1080), {"WindowTablet", 1024, 768}}) {
        world->Get<Window>().SetSize(width, height);
        world.Picture(name);
    }
}

TEST(Look, ControlsOverTheLand) {
    KitWorld world;
    world.Land();
    SceneObject& left = world.Place(world.Screen, "Left", {}, {}).Object();
    left.GetRectangle()->SetAnchors({0, 0}, {0.5f, 1});
    left.GetRectangle()->SetOffsets({}, {});
    SceneObject& stick = world.Place(left, "Stick", {-110, -190}, {200, 200}).Object();
    stick.Add<Image>();
    world.Show(stick, "Kit/StickBase");
    SceneObject& knob = world.Place(stick, "Knob", {38, 42}, {104, 104}).Object();
    knob.Add<Image>();
    world.Show(knob, "Kit/StickKnob");

    int i = 0;
    for (const char* text : {"1,250", "86", "12:40"}) {
        SceneObject& counter = world.Make("Kit/Counter", world.Screen);
        counter.GetRectangle()->SetAnchors({1, 1}, {1, 1});
        counter.GetRectangle()->SetAnchoredPosition({-100 - 170.f * static_cast<float>(i), -48});
        world.Show(*counter.Child("Icon"), i == 0 ? "Parts/Barrel" : i == 1 ? "Tools/Flask" : "Tools/BigAxe");
        counter.Child("Text")->Get<Text>()->SetText(text);
        ++i;
    }
    // Fills of every kind, a picture as mask, and something mirrored.
    for (int fill = 0; fill < 16; ++fill) {
        Rectangle& place = world.Place(world.Screen, "Fill", {-595 + 66.f * static_cast<float>(fill), 190}, {60, 60});
        Image& image = place.Object().Add<Image>();
        world.Show(place.Object(), "Kit/Close");
        image.SetDrawing(Image::Drawing::Filled);
        image.SetFill(static_cast<Image::Fill>(fill));
        image.SetFillAmount(0.7f);
    }
    SceneObject& round = world.Place(world.Screen, "Round", {-60, 20}, {190, 190}).Object();
    round.Add<Image>();
    world.Show(round, "Kit/StickKnob");
    round.Add<PictureMask>();
    world.Colored(round, "sage", {0, -50}, {200, 120});
    SceneObject& mirrored = world.Make("Kit/Words", round);
    mirrored.GetTransform().SetLocalScale({-1, 1, 1});
    mirrored.Get<Text>()->SetText("a view through a round hole, mirrored");
    for (int share = 1; share < 4; ++share) {
        SceneObject& bar = world.Make("Kit/Bar", world.Screen);
        bar.GetRectangle()->SetAnchoredPosition({250, 90 - 44.f * static_cast<float>(share)});
        bar.Get<Slider>()->SetValue(0.3f * static_cast<float>(share));
    }
    SceneObject& turned = world.Make("Kit/Caption", world.Screen);
    turned.GetTransform().SetLocalEulerAngles({0, 0, 12});
    turned.GetRectangle()->SetAnchoredPosition({260, -170});
    turned.Get<Text>()->SetText("Tap the look pad\nto turn your head");
    world.Picture("Controls");
}
