// A window must open without a hitch, and a frame of a full place leave time for all else.

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

using namespace engine;

namespace {

class Row : public Component {
public:
    FIELDS(_icon, _caption, _sizes)
    Ref<Image> _icon;
    Ref<Text> _caption;
    std::vector<float> _sizes{1, 2, 3};
};

class Spinner : public Component {
    void Update() override { GetTransform().Turn({0, 1, 0}); }
};

// 33 rows of an image, a text and their parent, and the window itself.
void CopyWindowOf100Objects(benchmark::State& state) {
    TestFolder folder;
    folder.Write("templates/Row.json", R"({ "rect": { "center": [0, 0], "size": [300, 40] },
        "components": [{ "type": "Row", "_icon": "Icon", "_caption": "Caption" }],
        "children": { "Icon": { "components": [{ "type": "Image", "Color": "#ffffff80" }] },
                      "Caption": { "components": [{ "type": "Text", "Text": "A row of the window" }] } } })");
    std::string rows;
    for (int i = 0; i < 33; ++i) rows += "\"Row" + std::to_string(i) + "\": { \"use\": \"Row\" },";
    folder.Write("templates/Window.json", "{ \"rect\": \"fill\", \"children\": {" + rows + "} }");

    TestWorld world;
    world->Get<Resources>().SetFolder(folder);
    const auto window = world->Get<Resources>().Get<Template>("Window");
    for (auto _ : state) {
        SceneObject& copy = Instantiate(window->Object());
        state.PauseTiming();
        copy.DestroyNow();
        world.Frame();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyWindowOf100Objects)->Unit(benchmark::kMicrosecond);

void FrameOf5000Updates(benchmark::State& state) {
    TestWorld world;
    for (int i = 0; i < 5000; ++i) world->Make("Mill").Add<Spinner>();
    for (auto _ : state) world.Frame();
}
BENCHMARK(FrameOf5000Updates)->Unit(benchmark::kMicrosecond);

}  // namespace

COMPONENT(Row)
COMPONENT(Spinner)
