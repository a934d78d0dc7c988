/*
 * Builds whole screens from the kit's templates over a desert scene and saves them as pictures.
 * KitWorld supplies the steps: Make instantiates a template, Show puts a sprite on an element, and
 * Picture runs a few frames and takes the screenshot. The assertions cover only that the pictures
 * were written and, in the first test, that a drag swapped two cells; the looks are left to the
 * eye. look::Cell handles that drag, and its cells share one ghost, which the test sets before a
 * finger comes down.
 */
#include "engine/gui/Button.h"
#include "engine/gui/Decoration.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/render/Graphics.h"
#include "engine/render/Line.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/shapes/Palette.h"
#include "tests/engine/gui/Elements.h"
#include "tests/support/Desert.h"

using namespace engine;

// The kit as players see it: look at build/pictures/Window*.png and Controls.png.
namespace look {

// An item that a finger carries from cell to cell.
struct Cell final : Component, IPointerDown, IDragBegin, IDragMove, IDragEnd {
    // A bare pointer to an object of the test's world, so it has to be set before the first drag
    // and again for every new world.
    static inline SceneObject* ghost;
    Image& Icon() const { return *Object().Child("Icon")->Get<Image>(); }
    void OnPointerDown(PointerEvent&) override {
        for (SceneObject* cell : Object().Parent()->Children()) cell->Child("Chosen")->SetActive(cell == &Object());
    }
    void OnBeginDrag(PointerEvent& event) override {
        ghost->SetActive(true);
        ghost->Get<Image>()->SetSprite(Icon().Sprite());
        Icon().SetAlpha(0.35f);
        // Puts the ghost under the finger in the same call that shows it, not where the last drag
        // left it.
        OnDrag(event);
    }
    void OnDrag(PointerEvent& event) override {
        ghost->GetTransform().SetPosition(GetWorld().Get<Interface>().FromScreen(event.Position));
    }
    // Released over nothing, or over something that is no Cell, the drag only takes back its
    // looks. Over a Cell the two sprites change places, so an empty target leaves the source
    // empty. Dropped on itself, a cell goes through the same swap and keeps its sprite.
    void OnEndDrag(PointerEvent& event) override {
        ghost->SetActive(false);
        Icon().SetAlpha(1);
        Cell* target = event.Entered ? event.Entered->Get<Cell>() : nullptr;
        if (!target) return;
        const auto sprite = target->Icon().Sprite();
        target->Icon().SetSprite(Icon().Sprite());
        Icon().SetSprite(sprite);
    }
};

}  // namespace look
COMPONENT(look::Cell)

namespace {

struct KitWorld : Desert, Elements {
    // Desert comes first among the bases because its world is needed to build Elements.
    KitWorld() : Elements(*world) { Look({-9, 3.2f, -13}, {0, 2.6f, 0}); }

    // The name must be that of a template that can be loaded. A name in as replaces the copy's
    // own, so that Child can tell several copies of one template apart.
    SceneObject& Make(const std::string& name, SceneObject& parent, std::string as = "") {
        SceneObject& made = Instantiate(world->Get<Resources>().Get<Template>(name)->Object(), {.Parent = &parent});
        if (!as.empty()) made.SetName(std::move(as));
        return made;
    }
    void Show(SceneObject& in, const char* sprite) {
        in.GetOrAdd<Image>().SetSprite(world->Get<Resources>().Get<Sprite>(sprite));
    }
    void Picture(const std::string& name) {
        world.Frames(3);
        EXPECT_TRUE(world->Get<Graphics>().Screenshot("build/pictures/" + name + ".png"));
    }
};

}  // namespace

TEST(Look, AWindowWithAListOfCells) {
    KitWorld kit;
    SceneObject& main = *kit.Make("Kit/Popup", kit.Screen).Child("Main");
    main.Child("Title/Text")->Get<Text>()->SetText("Backpack");

    SceneObject& place = kit.Place(main, "Place", {-162, 22}, {486, 348}).Object();
    SceneObject& list = kit.Make("Kit/Grid", place);
    const char* sprites[] = {"Tools/BigAxe",     "Resources/Rope", "Props/Lantern", "Props/Chest", "Resources/Log",
                             "Resources/Cactus", "Tools/Torch",    "Resources/Ore", "Props/Jug"};
    // 5 and 9 share no factor, so i * 5 % 9 goes through all nine sprites before one comes again.
    // i % 7 == 5 leaves cells 5, 12 and 19 empty, and cell 6 gets sprite 30 % 9 = 3, the chest.
    for (int i = 0; i < 23; ++i) {
        SceneObject& cell = kit.Make("Kit/Cell", *list.Child("Content"));
        cell.Add<look::Cell>();
        if (i % 7 == 5) continue;
        kit.Show(*cell.Child("Icon"), sprites[i * 5 % 9]);
        if (i % 5) cell.Child("Text")->Get<Text>()->SetText(std::to_string(i * 7 % 23 + 2));
    }

    SceneObject& side = kit.Place(main, "Side", {255, 17}, {300, 340}).Object();
    SceneObject& words = kit.Make("Kit/Words", side);
    words.Get<Text>()->SetAlignment(Text::Align::TopLeft);
    // Bold, a named colour and a link in one text, then the word for axe in seven more languages,
    // each in letters of its own.
    words.Get<Text>()->SetText(
        "<b>Big axe</b>\nFells <color=dark rust>dry trees</color> in <link=wood>four strokes</link>.\n"
        "Топор · Τσεκούρι · ขวาน\nकुल्हाड़ी · 大斧頭 · 도끼 · おの");
    SceneObject& buttons = kit.Make("Kit/Buttons", main);
    buttons.GetRectangle()->SetAnchoredPosition({0, -214});
    for (const char* name : {"Use", "Split", "Throw away"}) {
        SceneObject& button = kit.Make("Kit/Button", buttons, name);
        button.Child("Text")->Get<Text>()->SetText(name);
    }
    kit.Show(*buttons.Child("Split"), "Kit/ButtonSky");
    kit.Show(*buttons.Child("Throw away"), "Kit/ButtonCanvas");
    // A child of the screen and not of the list, so the grid gives it no cell. Its Image isn't set
    // to catch touches: otherwise the ghost itself would lie under the finger at the release and
    // hide the target cell from event.Entered.
    SceneObject& ghost = kit.Place(kit.Screen, "Ghost", {}, {110, 110}).Object();
    ghost.Add<Image>().SetKeepsAspect(true);
    ghost.Add<Shadow>().SetOffset({5, -9});
    ghost.SetActive(false);
    look::Cell::ghost = &ghost;

    // The chest goes to the empty cell.
    kit.world.Frame();
    // The frame before has laid out the grid, so the places asked for below are the real ones.
    const auto cells = list.Child("Content")->Children();
    Finger finger(*kit.world);
    // Both steps wait for the frames that Picture runs, so the picture shows the drag under way.
    // The offset takes the finger off the middle of cell 5 but not out of it.
    finger.Down(*cells[6]), finger.Move(Finger::PlaceOf(*cells[5]) + Vector2{-34, 22});
    kit.Picture("Window");
    finger.Up();
    kit.world.Frames(2);
    EXPECT_EQ("Chest", cells[5]->Child("Icon")->Get<Image>()->SpriteName());
    EXPECT_EQ("", cells[6]->Child("Icon")->Get<Image>()->SpriteName());

    for (const auto& [name, width, height] : {std::tuple("WindowPhone", 2340, 1080), {"WindowTablet", 1024, 768}}) {
        kit.world->Get<Window>().SetSize(width, height);
        kit.Picture(name);
    }
}

TEST(Look, ControlsOverTheLand) {
    KitWorld kit;
    // With both anchors in one corner, the position counts from there. {0, 0} is the lower left
    // and {1, 1} the upper right, so offsets from the right or the top edge are negative.
    auto pin = [&](SceneObject& element, Vector2 corner, Vector2 at) -> SceneObject& {
        element.GetRectangle()->SetAnchors(corner, corner);
        element.GetRectangle()->SetAnchoredPosition(at);
        return element;
    };
    SceneObject& stick = pin(kit.Place(kit.Screen, "Stick", {}, {200, 200}).Object(), {0, 0}, {190, 180});
    kit.Show(stick, "Kit/StickBase");
    kit.Show(kit.Place(stick, "Knob", {38, 42}, {104, 104}).Object(), "Kit/StickKnob");

    const struct {
        Vector2 at;
        const char* sprite;
    } actions[] = {{{-130, 130}, "Tools/BigAxe"}, {{-270, 100}, "Tools/Flask"}, {{-100, 270}, "Tools/Hook"}};
    for (const auto& action : actions)
        kit.Show(*pin(kit.Make("Kit/Round", kit.Screen), {1, 0}, action.at).Child("Icon"), action.sprite);

    float at = -100;
    for (const auto& [sprite, text] :
         {std::pair("Resources/Scrap", "1,250"), {"Tools/Flask", "86"}, {"Resources/Stone", "340"}}) {
        SceneObject& counter = pin(kit.Make("Kit/Counter", kit.Screen), {1, 1}, {at, -48});
        kit.Show(*counter.Child("Icon"), sprite);
        counter.Child("Text")->Get<Text>()->SetText(text);
        at -= 170;
    }
    // Used for the counters' x until here, -100, -270 and -440, and now for the bars' y: -40, -78
    // and -116.
    at = -40;
    for (const auto& [color, value] : {std::pair("bad", 0.8f), {"flame", 0.55f}, {"sky", 0.3f}}) {
        SceneObject& bar = pin(kit.Make("Kit/Bar", kit.Screen), {0, 1}, {140, at});
        bar.Get<Slider>()->SetValue(value);
        bar.Child("Room/Fill")->Get<Image>()->SetColor(*Palette::Get().Find(color));
        at -= 38;
    }
    SceneObject& sign = kit.world->Make("Sign");  // stands in the world
    sign.Add<Canvas>().SetKind(Canvas::Kind::World);
    // The kit is made in screen units; at this scale 100 of them become 1.2 in the world.
    sign.GetTransform().SetLocalScale({0.012f, 0.012f, 0.012f});
    sign.GetTransform().SetPlace(kit.raft->GetTransform().PointToWorld({-3, 4, -4}), Quaternion::Euler(0, 35, 0));
    SceneObject& home = kit.Make("Kit/Counter", sign);
    home.Child("Text")->Get<Text>()->SetText("Home");
    kit.Show(*home.Child("Icon"), "Props/Lantern");

    SceneObject& hint = kit.Make("Kit/Caption", kit.Screen);
    hint.GetRectangle()->SetOffsets({0, -430}, {0, -150});
    hint.Get<Text>()->SetText("Climb aboard the <color=light flame>raft</color>");
    kit.Picture("Controls");
}

// Everything that can be told wrong only by looking: build/pictures/Kinds.png.
TEST(Look, FillsMasksAndTurnedThings) {
    KitWorld kit;
    SceneObject& paper = kit.Place(kit.Screen, "Paper", {}, {1240, 680}).Object();
    kit.Show(paper, "Kit/Panel");
    paper.Get<Image>()->SetDrawing(Image::Drawing::Sliced);
    // Goes through Image::Fill by number, so the enum needs a value for each of 0 to 15. The
    // squares are 60 wide and 70 apart, from -525 to 525, clockwise ones in the upper row.
    for (int fill = 0; fill < 16; ++fill)
        for (const bool clockwise : {true, false}) {
            const Vector2 at{-525 + 70.f * static_cast<float>(fill), clockwise ? 260.f : 190.f};
            SceneObject& place = kit.Place(paper, "Fill", at, {60, 60}).Object();
            kit.Show(place, "Kit/Close");
            Image& image = *place.Get<Image>();
            image.SetDrawing(Image::Drawing::Filled);
            image.SetFill(static_cast<Image::Fill>(fill));
            image.SetClockwise(clockwise);
            // Neither 0 nor 1, where the kind and the direction of the fill would make no
            // difference.
            image.SetFillAmount(0.7f);
        }
    SceneObject& round = kit.Place(paper, "Round", {-420, 20}, {190, 190}).Object();
    kit.Show(round, "Kit/StickKnob");
    round.Add<PictureMask>();
    // Larger than the hole on purpose: it reaches down to -50 - 60 = -110, while the round picture
    // ends at -95, so a mask that doesn't cut would show.
    SceneObject& ground = kit.Place(round, "Ground", {0, -50}, {200, 120}).Object();
    ground.Add<Image>().SetColor(*Palette::Get().Find("sage"));
    SceneObject& mirrored = kit.Make("Kit/Words", round);
    // A negative scale reverses the order of the corners, so anything that drops back faces would
    // lose these letters.
    mirrored.GetTransform().SetLocalScale({-1, 1, 1});
    mirrored.Get<Text>()->SetText("a view through a round hole, mirrored");

    SceneObject& turned = kit.Make("Kit/Caption", paper);
    turned.GetTransform().SetLocalEulerAngles({0, 0, 12});
    turned.GetRectangle()->SetAnchoredPosition({-60, 20});
    turned.Get<Text>()->SetText("Turned letters\nstay smooth");

    // Has no size, so the line's points and the children's positions count from the same spot. The
    // stops repeat the first and the last point.
    SceneObject& route = kit.Place(paper, "Route", {330, 0}, {}).Object();
    Line& line = route.Add<Line>();
    line.SetInWorld(false);
    line.SetWidth(10);
    line.SetColor(*Palette::Get().Find("rust"));
    line.SetPoints({{-140, 0, 0}, {-60, 50, 0}, {20, 10, 0}, {90, 70, 0}});
    for (const Vector2 stop : {Vector2{-140, 0}, Vector2{90, 70}})
        kit.Show(kit.Place(route, "Stop", stop, {44, 44}).Object(), "Kit/StickKnob");

    SceneObject& words = kit.Make("Kit/Words", paper);
    words.GetRectangle()->SetOffsets({60, 40}, {-60, -470});
    // Thai, Chinese and Japanese put no spaces between words, so lines can't be broken at spaces
    // alone. Thai, Hindi and Vietnamese also set marks above and below their letters.
    words.Get<Text>()->SetText(
        "Ветер несёт плот над дюнами. Der Wind trägt das Floß über die Dünen. Ο άνεμος σπρώχνει τη σχεδία. Vítr nese "
        "vor.\n"
        "ลมพัดพาแพลอยข้ามเนินทราย · हवा बेड़े को टीलों के ऊपर ले जाती है · Gió đưa chiếc bè bay qua cồn cát\n"
        "风带着木筏飞过沙丘。風は筏を砂丘の上へ運ぶ。바람이 뗏목을 모래 언덕 위로 실어 나른다.");
    kit.Picture("Kinds");
}
