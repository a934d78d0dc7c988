// People press in a hurry: while they walk, strike, turn and hold. Each row is an act that such hands try twenty times; at
// most one of these presses may come to nothing.

#include "engine/core/Random.h"
#include "engine/input/Keys.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/StealthManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/crafting/CraftDelivery.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/npc/dialogs/DialogSystem.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/BackSignals.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallHook.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <iomanip>
#include <iostream>
#include <sstream>

using engine::Vector3;

namespace {

constexpr const char *FreePlace = "Free place", *LookOn = "Eyes";  // for a floor; to the next one

struct Hands;
using Keys = std::vector<std::string>;

struct Wish {
    std::string Thing;                 // that he comes up to: a node's kind, or an object's path
    std::string Press;                 // a key; "Tap": on the thing itself
    std::function<int(Hands&)> Comes;  // how often it has come
    std::string Hand = "WoodenSpear", Pocket{};
};
struct Row {
    std::string Name, Place;          // the raft, if no other
    std::vector<Wish> Wishes;         // by turns
    std::vector<Keys> Before{};       // one of these acts hasn't quite ended
    float Least = 0.1f, Most = 0.6f;  // seconds from its last key to the press
    float Side = 0, Around = 180;     // degrees: where he comes from, as the thing looks
    float LooksAway = 0;              // seconds before the press his eyes leave it
};
void PrintTo(const Row& row, std::ostream* text) { *text << row.Name; }

// What his hands do around a press, in seconds from it: each time something else.
struct Haste {
    Haste(engine::Random& chance, const Row& row, const Wish& wish)
        : IsBusy(!row.Before.empty()), _looksOn(wish.Thing == FreePlace) {
        const Keys ways[]{{}, {"W"}, {"W"}, {"W", "Left Shift"}, {"A"}, {"D"}};
        constexpr float stops[]{-0.1f, 0, 0.2f, 9}, lengths[]{0, 0.05f, 0.3f, 1};
        Metres = chance.Float(1, 3), Side = row.Side + chance.Float(-row.Around, row.Around);
        FrameRate = chance.Chance(0.5f) ? 30 : 60, Length = chance.Pick(lengths);
        Add(wish.Press, 0, Length);

        Keys before;
        do before = IsBusy ? chance.Pick(row.Before) : Keys();
        while (before.size() > 1 && before[0] == wish.Press);  // another window
        IsBusy = !before.empty();
        float when = 0;
        for (auto key = before.rbegin(); key != before.rend(); ++key) {
            const bool isLast = key == before.rbegin();
            when -= isLast ? chance.Float(row.Least, row.Most) : chance.Float(0.3f, 0.8f);
            const float ends[]{when, -0.1f, 9};  // a tap, let go a moment ago, or still held
            Add(*key, when, before.size() == 1 && *key != wish.Press ? chance.Pick(ends) : when);
        }
        Wanted = 1 + (IsBusy && before.back() == wish.Press);

        constexpr float comes = -0.6f;
        Begins = std::min(when, comes);
        const Keys way = Wanted > 1 && !_looksOn ? Keys() : chance.Pick(ways);  // who strikes twice is there already
        const float stop = chance.Pick(stops);
        for (const std::string& key : way) Add(key, comes, stop);
        if (!way.empty() && way[0] == "W") RunUp = -comes * (way.size() > 1 ? 6 : 3.6f);
        std::ranges::stable_sort(Deeds, {}, &Deed::When);
    }
    std::string Text() const {
        std::ostringstream text;
        text << std::fixed << std::setprecision(2) << Metres << " m, at " << FrameRate << ":";
        for (const Deed& each : Deeds) text << "  " << each.When << (each.IsDown ? " +" : " -") << each.Key;
        return text.str();
    }

    struct Deed {
        float When;
        std::string Key;
        bool IsDown;
    };
    std::vector<Deed> Deeds;
    float Metres, Side, Length, Begins, RunUp = 0;  // metres
    int FrameRate, Wanted;
    bool IsBusy;

private:
    const bool _looksOn;  // he builds, and has eyes for the next place only
    void Add(const std::string& key, float from, float until) {
        constexpr float aMoment = 0.1f;
        if (_looksOn && key == "Mouse Left") Deeds.push_back({from + aMoment, LookOn, true});
        Deeds.push_back({from, key, true}), Deeds.push_back({std::max(from, until), key, false});
    }
};

struct Hands : AfterStory {
    Hands() {
        Seconds(1.5);
        StrikeWhenPressed();
        GetWorld().Get<engine::Touches>().Hover(engine::Vector2{640, 360});  // he sits at a desk
        Get<loot::AbstractResHit>().Listen(this, [this](loot::AbstractResComponentMarker&, int) { ++Gathered; });
        Build(-6, 6, -18, -6), Build(-10, -4, -4, 2);  // room to run
        Place("Campfire", {-4, 0, -12}), Place("Workbench", {0, 0, -12}), Place("ChestNormal", {4, 0, -12});
        _free = &At("Raft").AddChild(FreePlace);
        Get<stations::BurnerManager>().AddPercentFuel(90);
        world::FlyManager::SetIsFly(true);
        Until([this] { return Get<world::FlyView>().IsOnMaxAltitude(); });
        _home = Get<world::FlyView>().Position();
    }

    // Whether the press counts; nothing if he had no reason to press.
    std::optional<bool> Try(const Row& row, const Wish& wish, const Haste& haste) {
        _rate = haste.FrameRate;
        Rest();
        GoTo(row.Place);
        Hold(wish);
        _thing = Seek(wish.Thing);
        Stand(haste.Metres, haste.Side, wish);
        const std::string offer = Offer(wish, false);
        if (offer.empty()) return {};
        Stand(haste.Metres + haste.RunUp, haste.Side, wish);

        const int before = wish.Comes(*this);
        const auto count = [&] { return wish.Comes(*this) - before; };
        auto next = haste.Deeds.begin();
        bool looks = true;
        for (double now = haste.Begins; now < haste.Length + 0.3; now += Frame()) {
            for (; next != haste.Deeds.end() && next->When <= now; ++next) {
                if (next->When == 0 && next->Key == wish.Press && looks && Offer(wish, haste.IsBusy) != offer)
                    return {};
                next->IsDown ? Down(next->Key) : Up(next->Key);
            }
            if (looks && row.LooksAway && now > -row.LooksAway) {
                if (Offer(wish, haste.IsBusy) != offer) return {};
                looks = false;
            }
            if (!looks)
                Player().ForceRotateTo(Middle() + Vector3::Up() * 5);
            else if (now < 0 || _thing == _free)
                Player().ForceRotateTo(Eyes(wish));
        }
        for (double left = 3; left > 0 && count() < haste.Wanted;) left -= Frame();
        Wait(0.4);  // nothing takes it back, and a short press does it once
        return haste.Length > 0.3f ? count() >= haste.Wanted : count() == haste.Wanted;
    }

    int Gathered = 0;
    int Floors() {  // where he pressed, and not where he has looked since
        return static_cast<int>(std::ranges::count_if(NewFloors(), [this](const auto& each) {
            return each.Value->Position.x < _free->GetTransform().LocalPosition().x - 1;
        }));
    }

private:
    static constexpr auto Raft = building::NewBuildKey::Raft_Island;
    static constexpr float Stern = -19;

    double Frame() { return Play::Frame(1.0 / _rate), 1.0 / _rate; }
    void Wait(double seconds) {
        while (seconds > 0) seconds -= Frame();
    }
    void Down(const std::string& key) {
        if (key == LookOn)
            return _free->GetTransform().SetLocalPosition(_free->GetTransform().LocalPosition() + Vector3{2, 0, 0});
        if (key == "Tap") return Finger(1).Down(engine::Camera::Main(GetWorld())->ToScreen(Middle()).xy());
        key == "Escape" ? GetWorld().Get<engine::BackKey>().Press() : GetWorld().Get<engine::Keys>().Press(key);
    }
    void Up(const std::string& key) {
        if (key == "Tap") return Finger(1).MoveBy({-6, 0}), Finger(1).Up();  // it rolls a little, from view to stick
        key == "Escape" ? GetWorld().Get<engine::BackKey>().Release() : GetWorld().Get<engine::Keys>().Release(key);
    }

    // --- Before he comes ---

    void Build(int left, int right, int back, int front) {
        for (int x = left; x <= right; x += 2)
            for (int z = back; z <= front; z += 2)
                Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = Vector3(x, 0, z)}, Raft);
    }
    std::vector<building::NewBuildFullValue> NewFloors() {
        auto all = Get<building::INewBuild>().GetAllBuildings(Raft);
        std::erase_if(all, [](const auto& each) {
            return each.Value->Position.z > Stern || each.Value->Uid != "WoodenFoundation";
        });
        return all;
    }
    // Nothing is left of the last time.
    void Rest() {
        for (const char* key :
             {"W", "A", "D", "Left Shift", "Mouse Left", "Mouse Right", "E", "G", "Space", "C", "H", "Escape", "Tap"})
            Up(key);
        Frames(2);
        Get<npc::DialogSystem>().CutOff();
        Get<world::FlightInterfaceEnable>().Fire(false);
        Get<building::replace::Reset>().Fire();
        Get<ui::OnBackFull>().Fire();
        Get<actions::StealthManager>().Set(false);
        Get<actions::RecallHook>().Disable();
        Get<stations::BurnerManager>().AddPercentFuel(90);
        Get<world::FlyView>().StopFlight(), Get<world::FlyView>().SetPosition(_home);
        Get<player::IHealth>().Change(1000, "test");
        for (const auto& each : Get<player::PlayerStatus>().Statuses()) each->SetValue(100);
        for (const auto& each : NewFloors()) Get<building::INewBuild>().Destroy(each.Value->InstanceId, Raft);
        Wait(0.8);
    }
    void GoTo(const std::string& place) {
        if (place.empty() && world::RecallManager::OnSurface) Get<world::RecallManager>().ReturnToRaft(), Seconds(1.5);
        if (std::exchange(_place, place) == place) return;
        GoDown(place);
        for (const char* key : {"location.enter.Loc_Base", "chain.end.Fire"}) Get<app::StatisticsAdd>().Fire(key, 1);
        Seconds(0.5);
    }
    void Hold(const Wish& wish) {
        auto& things = Get<items::PlayerBackpacksManager>();
        const auto& table = Get<items::Items>();
        items::IStorage& belt = things.GetBeltStorage();
        things.GetBackpackStorage().Clear();
        belt.At(0).Reset(), belt.At(1).Reset();
        belt.At(0).Put(*table.Get(wish.Hand));
        if (!wish.Pocket.empty()) belt.At(1).Put(*table.Get(wish.Pocket));
        belt.Fire();
        if (wish.Thing != FreePlace) return;
        const items::Item* floor = table.Get("WoodenFoundation");
        Get<craft::CraftBuildingService>().Craft({.Thing = floor->Uid, .Item = floor, .Amount = 1}, 9, "", false, {});
        _free->GetTransform().SetLocalPosition({-6, 0.05f, Stern - 1});
    }
    engine::SceneObject* Seek(const std::string& thing) {
        auto nodes = GetWorld().FindAll<loot::ResComponentMarker>();
        std::erase_if(nodes, [&](const auto* each) { return each->Uid != thing || each->CanReset; });
        if (nodes.empty()) return &At(thing);
        loot::ResComponentMarker& node = *_chance.Pick(nodes);
        node.BlowCount = 6;
        return &node.Object();
    }
    void Stand(float metres, float side, const Wish& wish) {
        const engine::Transform& thing = _thing->GetTransform();
        const Vector3 out = engine::Quaternion::Euler(0, thing.EulerAngles().y + side, 0) * Vector3::Forward() * metres;
        Player().SetPosition({Middle().x + out.x, thing.Position().y + 1, Middle().z + out.z});
        for (double left = 0.5; left > 0; left -= Frame()) Player().ForceRotateTo(Eyes(wish));
    }

    // --- What he sees ---

    Vector3 Middle() const {
        const auto* body = _thing->GetBelow<engine::Collider>();
        return body ? body->Bounds().Center : _thing->GetTransform().Position();
    }
    Vector3 Eyes(const Wish& wish) {
        if (wish.Press != "G") return Middle();
        const Vector3 aside = engine::Cross(Vector3::Up(), Player().Position() - Middle()).Normalized();
        return Middle() + aside * 5 + Vector3::Up();
    }
    // What the key would do. While he strikes no button shows it.
    std::string Offer(const Wish& wish, bool isBusy) {
        const bool needsAim = wish.Press == "E";
        const bool strikes = isBusy && actions::ArmsDrawer::IsAnimate;
        if (_thing == _free) return strikes || Get<building::NewBuildProxyBuilder>().IsPreviewRight() ? "Floor" : "";
        if (!needsAim && wish.Press != "G") return wish.Press;
        const auto* shown = Get<actions::ActivityController>().InteractionActivity().Get();
        const auto* lever = Get<actions::Caster>().Cast<world::AbstractSwitcher>(3, {"Switcher"});
        if (lever && lever != _thing->Get<world::AbstractSwitcher>()) return "";  // another one before it
        if (shown && shown->NeedsAim() == needsAim) return shown->GetUid();
        if (!isBusy) return "";
        for (auto* each : GetProgram().GetSceneContainer().ResolveAll<actions::IInteractionActivity>())
            if (each->NeedsAim() == needsAim && each->Check()) return each->GetUid();
        return "";
    }

    engine::Ref<engine::SceneObject> _thing, _free;
    std::string _place;
    Vector3 _home;
    int _rate = 60;
    engine::Random _chance{7};
};

auto Opens(const std::string& element) {
    return [element](Hands& he) { return static_cast<int>(he.IsOpen(element)); };
}
int Gathers(Hands& he) { return he.Gathered; }
int Builds(Hands& he) { return he.Floors(); }
int HoldsHook(Hands& he) { return he.Get<actions::RecallHook>().Check(); }
int Uses(Hands& he) { return -he.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(1).Quantity; }

const Keys Strike{"Mouse Left"};
const std::vector<Wish> Windows{{"Workbench.0", "Tab", Opens("Backpack/Main")},
                                {"Workbench.0", "Q", Opens("Craft/Main")},
                                {"Workbench.0", "J", Opens("ModernQuestsJournal/Main")},
                                {"Workbench.0", "P", Opens("Dashboard/Main")},
                                {"Workbench.0", "F", Opens("PhotoMode")}};
const Row Rows[]{
    {.Name = "StationByE",
     .Wishes = {{"Campfire.0", "E", Opens("SequenceStation")},
                {"Workbench.0", "E", Opens("CraftUpgradable")},
                {"ChestNormal.0", "E", Opens("ChestExtendable")}},
     .Before = {{}, Strike}},
    {.Name = "HelmByE",
     .Wishes = {{"Controls/Helm", "E", Opens("FlightControl")}},
     .Before = {{}, Strike},
     .Side = 180,
     .Around = 15},
    {.Name = "FloorAfterFloor",
     .Wishes = {{FreePlace, "Mouse Left", Builds}},
     .Before = {Strike},
     .Least = 0.4f,
     .Most = 1,
     .Around = 30},
    {.Name = "WindowInAJump", .Wishes = Windows, .Before = {{"Space"}, {"C"}}},
    {.Name = "WindowAfterWindow",
     .Wishes = Windows,
     .Before = {{"Tab", "Escape"}, {"Q", "Escape"}, {"J", "Escape"}, {"Tab", "Tab"}, {"Q", "Q"}, {"J", "J"}}},
    {.Name = "ThingByE",
     .Place = "Loc_Start",
     .Wishes = {{"DryGrass", "E", Gathers},
                {"Rubble", "E", Gathers},
                {"Things/Crate1", "E", Opens("DropContainer")},
                {"DriftPile", "E", Gathers},
                {"PricklyPear", "E", Gathers},
                {"DeadTree", "E", Gathers, "WoodenSpear", "BigAxe"}},
     .Before = {{}, Strike}},
    {.Name = "CrateJustSeenByE",
     .Place = "Loc_Start",
     .Wishes = {{"Things/Crate1", "E", Opens("DropContainer")}},
     .Before = {{}, Strike},
     .LooksAway = 0.1f},
    {.Name = "ThingsAroundByG",
     .Place = "Loc_Start",
     .Wishes = {{"DryGrass", "G", Gathers}, {"Rubble", "G", Gathers}, {"PricklyPear", "G", Gathers}},
     .Before = {{}, Strike}},
    {.Name = "ThingByTap",
     .Place = "Loc_Start",
     .Wishes = {{"DryGrass", "Tap", Gathers}, {"Rubble", "Tap", Gathers}, {"DriftPile", "Tap", Gathers}},
     .Before = {{}, Strike, {"Tap"}}},
    {.Name = "HookOrThingInAJump",
     .Place = "Loc_Start",
     .Wishes = {{"DeadTree", "H", HoldsHook}, {"DryGrass", "Tap", Gathers}},
     .Before = {{"Space"}, Strike}},
    {.Name = "BlowAfterBlow",
     .Place = "Loc_Start",
     .Wishes = {{"DeadTree", "Mouse Left", Gathers, "BigAxe"}},
     .Before = {Strike},
     .Least = 0.7f,
     .Most = 1.2f},
    {.Name = "BlowAfterAnotherTool",
     .Place = "Loc_Start",
     .Wishes = {{"DeadTree", "Mouse Left", Gathers, "WoodenSpear", "BigAxe"}},
     .Before = {{"Mouse Right"}},
     .Least = 0.05f,
     .Most = 0.3f},
    {.Name = "BandageInAFight",
     .Place = "Loc_Start",
     .Wishes = {{"DeadTree", "Mouse Right", Uses, "WoodenSpear", "Bandage"}},
     .Before = {Strike}},
    {.Name = "PersonByE",
     .Place = "Loc_Base",
     .Wishes = {{"People/Mara", "E", Opens("DialogWindow")}},
     .Before = {{}, Strike},
     .Around = 60},
};

struct Presses : testing::TestWithParam<Row> {
    static void TearDownTestSuite() { std::cout << Table.str() << std::flush; }
    // Twenty may be unlucky: a hundred are sure.
    static void Count(int presses, std::uint64_t seed, bool isSure = false) {
        std::optional<Hands> he(std::in_place);
        const Row& row = GetParam();
        engine::Random chance(seed);
        std::string failed;
        int tried = 0, counted = 0;
        for (int i = 0; tried < presses; ++i) {
            ASSERT_LT(i, 100 + 4 * presses) << "he hardly ever had a reason to press";
            const Wish& wish = row.Wishes[i % row.Wishes.size()];
            const Haste haste(chance, row, wish);
            const auto counts = he->Try(row, wish, haste);
            if (!counts) continue;
            ++tried, counted += *counts;
            if (!*counts) failed += "\n" + wish.Thing + ", " + haste.Text();
        }
        Table << std::setw(22) << std::left << row.Name << counted << " of " << tried << "\n";
        const bool isEnough = 20 * (tried - counted) <= tried;
        he.reset();
        if (!isEnough && !isSure) return Count(100, seed + 1, true);
        EXPECT_TRUE(isEnough) << failed;
    }

private:
    static inline std::ostringstream Table;
};

}  // namespace

TEST_P(Presses, Count) { Count(20, 1); }
TEST_P(Presses, DISABLED_CountByTheHundred) {  // others with --gtest_random_seed=3
    Count(100, GTEST_FLAG_GET(random_seed), true);
}
INSTANTIATE_TEST_SUITE_P(InAHurry, Presses, testing::ValuesIn(Rows), [](const auto& each) { return each.param.Name; });
