// People with much to say: reading their tables, hearing what players do, standing there, talking, and Pell's window.

#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/npc/dialogs/DialogsData.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/spawning/NpcMarkerController.h"
#include "game/npc/trader/TraderPanelManager2.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <chrono>

namespace {

// 6 people with 50 phrases each, and 200 words of the story.
std::string Phrases() {
    // One value serves all 300 phrases: the icon, the text and the way out are the same, and the
    // loop changes only the uid, the priority and the key.
    npc::DialogPhraseValue phrase{._icon = "Talk", ._localizationKeys = {"Talk.MaraHello.1"}, ._options = {{"Bye"}}};
    std::string text =
        R"({ "_optionValues": [{ "_uid": "Bye", "_type": "Exit", "_localizationKey": "Answer.Bye" }], "_npcPhrasesValues": [)";
    // Each list is written by hand as JSON, so the comma goes before every person but the first.
    // The names are compared as std::string, since two char pointers would be compared by address.
    for (const char* who : {"Mara", "Pell", "Oren", "Soot", "Karsk", "Lucy"}) {
        text += std::string(who == std::string("Mara") ? "" : ",") + R"({ "_npc": ")" + who + R"(", "_phrases": [)";
        for (int i = 0; i < 50; ++i) {
            phrase._uid = who + std::to_string(i), phrase._priority = i;
            // The uid must be set before this, as the key is built from it. Mara's phrase 0 waits
            // for "begin", her phrase 7 for "end.quest.Mara7". Crowd fires "begin" but none of the
            // latter.
            phrase._getAccessKeys = {i ? "end.quest." + phrase._uid : "begin"};
            text += (i ? "," : "") + engine::ToJson(phrase);
        }
        text += "] }";
    }
    return text + "] }";
}
std::string Words() {
    std::string text =
        R"({ "_chars": [{ "Uid": "Mara", "Asset": "Mara", "Name": "People.Mara.Name", "IsAnimated": true }], "_data": [)";
    // Each word has a start key of its own, from "start.quest.W0" to "start.quest.W199", and a
    // single phrase of Mara's.
    for (int i = 0; i < 200; ++i)
        text += (i ? "," : "") + engine::ToJson(npc::ModernDialogValue{.Uid = "W" + std::to_string(i),
                                                                       .StartKey = "start.quest.W" + std::to_string(i),
                                                                       .Phrases = {{"Mara", "Words.AfterLanding"}}});
    return text + "] }";
}

// A game after the story, standing in the base, with the two tables above as its content. The
// tables are static because the base class takes them in its constructor, before a plain member of
// Crowd would exist.
struct Crowd : AfterStory {
    Crowd() : AfterStory({.Scene = "Game", .Content = tables}) {
        GoDown("Loc_Base");
        // These keys go in one by one after the arrival. "begin" is the one that the first phrase
        // of each person waits for.
        auto& add = Get<app::StatisticsAdd>();
        for (const char* key : {"location.enter.Loc_Base", "location.enter.Loc_Resources",
                                "start.quest.RepairWatchtower", "end.quest.CureShadow", "begin"})
            add.Fire(key, 1);
        Seconds(1);
        Until([this] { return IsOpen("UIControll"); });  // the wolf has woken, which is shown to him
    }
    // The mean over so many frames by the wall clock, without drawing. The number divides the sum,
    // so it may not be 0.
    double Frame(int frames = 120) {  // milliseconds of logic
        const auto start = std::chrono::steady_clock::now();
        Frames(frames);
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count() / frames;
    }
    static inline const engine::OwnTables tables{{{"DialogsData", Phrases()}, {"ModernDialogData", Words()}}};
};

}  // namespace

static void PeopleTablesRead(benchmark::State& state) {
    // Both texts are made before the loop, so that only the reading and the building of the pool
    // are timed.
    const std::string phrases = Phrases(), words = Words();
    for (auto _ : state) {
        // New tables in each pass, so that no pass reads into what the last one left.
        npc::DialogsData data;
        npc::ModernDialogData story;
        engine::FromJson(phrases, data), engine::FromJson(words, story);
        // The size is handed over so that the compiler can't drop the pool as unused.
        benchmark::DoNotOptimize(npc::DialogsPool(data).GetAll().size());
    }
}
BENCHMARK(PeopleTablesRead)->Unit(benchmark::kMillisecond);

static void PeopleHearAKey(benchmark::State& state) {
    Crowd game;
    auto& happened = game.Get<app::StatisticsHappened>();
    // No phrase or word of the two tables has this key, so the time is that of asking all who
    // listen.
    for (auto _ : state) happened.Fire("nobody.waits.for.this", 1);
}
BENCHMARK(PeopleHearAKey)->Unit(benchmark::kMicrosecond);

static void PeopleWithTheirSigns(benchmark::State& state) {
    Crowd game;
    auto& signs = game.Get<npc::NpcMarkerController>();
    // The first 120 frames are thrown away, and the 600 after them are the measure with people.
    game.Frame();
    const double with = game.Frame(600);
    for (auto _ : state) signs.Tick();
    // This has to come after the timed loop, which needs the people there. What a frame then costs
    // less is their share: 5 ms with them and 3 without would give 2.
    game.At("OnFoot/People").SetActive(false);
    state.counters["ms a frame for all of them"] = with - game.Frame(600);
}
BENCHMARK(PeopleWithTheirSigns)->Unit(benchmark::kMicrosecond);

static void PeopleFaceToFace(benchmark::State& state) {
    Crowd game;
    const auto& place = game.At("OnFoot/People/Mara").GetTransform();
    auto* body = game.GetWorld().Find<actions::Movement>();
    // The place is given in Mara's own space, 2.3 from her and a little above the ground, so it
    // holds wherever she stands. The look goes to a point 1.1 above her origin.
    body->SetPosition(place.PointToWorld({0, 0.1f, 2.3f}));
    body->ForceRotateTo(place.Position() + engine::Vector3{0, 1.1f, 0});
    game.Seconds(0.8);
    auto& graphics = game.GetWorld().Get<engine::Graphics>();
    // The mean of 20 frames with logic and drawing, unlike Crowd::Frame, which has logic alone.
    const auto draw = [&] {
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < 20; ++i) game.Frames(1), graphics.Draw();
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count() / 20;
    };
    // The result of the first round is dropped, so that one-time work of the first pictures stays
    // out of the counter.
    draw();
    state.counters["ms a frame before"] = draw();
    game.Tap("UIControll/Interaction", 1.8);
    state.counters["ms of logic while she speaks"] = game.Frame(60);
    for (auto _ : state) game.Frames(1), graphics.Draw();
}
BENCHMARK(PeopleFaceToFace)->Unit(benchmark::kMillisecond);

static void PeopleTraderWithSixtyFinds(benchmark::State& state) {
    Crowd game;
    game.FillBackpack();
    game.Get<items::ContainersFactory>().ResizeBackpack(60);
    int finds = 0;
    // Blocked cells are passed over and the filling stops at 60. The last argument of Set runs 1,
    // 2, 3, 4 and starts again, so the finds are not all alike.
    for (items::Cell& cell : game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Cells()) {
        if (cell.IsBlocked() || finds == 60) continue;
        cell.Set(game.Get<items::Items>().Get(items::ThingType("Sabre")), 1, 0, 1 + finds++ % 4);
    }
    // Shows how many were really laid in, which is less than 60 if fewer cells are open.
    state.counters["finds"] = finds;
    auto& windows = game.Get<ui::WindowsController>();
    const auto open = [&] {
        windows.Window<npc::TraderPanelManager2, std::string>().Fire("TraderShop");
        game.Frames(1);
    };
    // The first opening is not timed. In the loop the closing and three frames after it are left
    // out too, so each pass times one opening from a closed state.
    open();
    for (auto _ : state) {
        state.PauseTiming();
        windows.CloseAllWindows();
        game.Frames(3);
        state.ResumeTiming();
        open();
    }
}
BENCHMARK(PeopleTraderWithSixtyFinds)->Unit(benchmark::kMillisecond)->Iterations(20);
