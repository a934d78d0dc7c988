// An extractor among the trees works while the player is away. The pictures: build/play/extractor-*.png.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/stations/extractors/ExtractorEfficiencyManager.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/UiExtractorComponent.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

constexpr int Hour = 60 * 60;

struct Digger : AfterStory {
    Digger() {
        Seconds(1.5);
        GoDown();
    }
    Vector3 Beside(const std::string& node) {
        const Vector3 player = GetWorld().Find<actions::Movement>()->GetTransform().Position();
        Vector3 nearest = Vector3::Up() * 1000;
        for (auto* each : GetWorld().FindAll<loot::ResComponentMarker>())
            if (const Vector3 at = each->GetTransform().Position();
                each->Uid == node && (at - player).Length() < (nearest - player).Length())
                nearest = at;
        return nearest + Vector3{3, 0, 0};
    }
    // As building does it.
    stations::ExtractorInstance& Place(const std::string& extractor, Vector3 at) {
        const auto piece = GetWorld().Get<Resources>().Get<Template>("ConstructionZarrow/" + extractor + ".0");
        SceneObject& object = Instantiate(GetProgram().GetSceneContainer(), piece->Object());
        object.GetTransform().SetPosition(at);
        _placed = object.Get<stations::UiExtractorComponent>();
        auto& manager = Get<stations::ExtractorManager>();
        manager.InitializeExtractor(*_placed, {.Unique = extractor + ".1", .Uid = extractor});
        return *manager.GetAll().back();
    }
    void Use() {
        Get<app::InteractWithBuilding>().Fire(*_placed);
        Seconds(0.6);
    }
    void Look(Vector3 at) {
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(at + Vector3{-2, 1.2f, -5});
        player.ForceRotateTo(at + Vector3::Up());
        Seconds(0.7);
    }
    void Tap(std::string_view path) { Finger().Tap(At(path)), Seconds(0.5); }

private:
    stations::UiExtractorComponent* _placed = nullptr;
};

}  // namespace

TEST(Extractors, AMillCutsWhileHeIsAway) {
    Digger game;
    game.Get<offers::dublon::Add>().Fire(500, "test");
    const Vector3 at = game.Beside("DeadTree");
    const int logs = game.Has("Log");
    game.Look(at);

    auto& preview = game.Get<stations::ExtractorEfficiencyManager>();
    preview.Initialize("Lumbermill");
    preview.Update(at + Vector3{1000, 0, 0});
    EXPECT_FALSE(preview.HasResources());
    game.Frames(2);
    game.Screenshot("extractor-nothing");
    preview.Update(at);
    ASSERT_TRUE(preview.HasResources());
    EXPECT_TRUE(game.IsOpen("ExtractorEfficiencyView"));
    game.Frames(2);
    game.Screenshot("extractor-preview");
    const int trees = preview.ResourcesAmount("Log");
    const stations::ExtractorInstance* mill = &game.Place("Lumbermill", at);
    preview.HideAll();
    EXPECT_EQ(trees, mill->GetProduct("Log")->Sources);
    game.Seconds(1);
    game.Screenshot("extractor");

    game.MoveDate(4 * Hour + 60);
    game.Use();
    game.Screenshot("extractor-full");
    EXPECT_EQ(20, mill->GetProduct("Log")->GetAll()) << "a cell is full, and the mill rests";
    EXPECT_FALSE(mill->GetProduct("Log")->Producing);
    game.Tap("ExtractorView/Work/1/Ruby");
    ASSERT_TRUE(game.IsOpen("VideoOrDublonsExtendedPopup"));
    game.Screenshot("extractor-cell");
    game.Tap("VideoOrDublonsExtendedPopup/Main/Station/Buttons/Buy");
    EXPECT_FALSE(mill->GetProduct("Log")->Cells.RubyCell.Locked);
    EXPECT_TRUE(mill->GetProduct("Log")->Producing);
    game.Screenshot("extractor-works");
    game.Tap("ExtractorView/Work/1/Take");
    EXPECT_EQ(logs + 20, game.Has("Log"));

    game.Frames(2);
    game.Kill(), game.Start(), game.WaitForRaft();
    game.MoveDate(30 * Hour);
    mill = &game.Place("Lumbermill", at);
    EXPECT_EQ(logs + 20, game.Has("Log"));
    EXPECT_EQ(trees, mill->GetProduct("Log")->Sources);
    EXPECT_EQ(40, mill->GetProduct("Log")->GetAll()) << "both open cells are full";

    game.Give("Plank", 20), game.Give("Gear", 1);
    game.Use();
    game.Tap("ExtractorView/Work/Upgrade");
    game.Screenshot("extractor-upgrade");
    game.Tap("ExtractorView/Next/Upgrade");
    EXPECT_EQ(2, mill->Level());
    EXPECT_EQ(0, game.Has("Gear"));
    game.Screenshot("extractor-upgraded");
}

TEST(Extractors, EachKindStandsThere) {
    Digger game;
    const Vector3 at = game.Beside("Boulder");
    for (const char* kind : {"Quarry", "Harvester"}) {
        game.Place(kind, at);
        game.Look(at);
        game.Screenshot(std::string("extractor-") + kind);
        game.Use();
        game.Screenshot(std::string("extractor-window-") + kind);
        game.Tap("Backpack/Main/Close");
    }
}
