// An extractor among the trees works while the player is away. The pictures: build/play/extractor-*.png.

#include "engine/render/Particles.h"
#include "engine/render/Window.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/IDestroyable.h"
#include "game/craft/crafting/CraftDelivery.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/extractors/ExtractorData.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/UiExtractorComponent.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

using engine::Vector3;

namespace {

constexpr int Hour = 60 * 60;

struct Digger : Carpenter {
    Digger() { game.GoDown(); }
    void GoTo(const std::string& node) {  // to the nearest, and a few steps aside
        auto& body = game.Get<actions::Movement>();
        const Vector3 start = body.GetTransform().Position();
        Vector3 nearest = Vector3::Up() * 1000;
        for (auto* each : game.GetWorld().FindAll<loot::ResComponentMarker>())
            if (const Vector3 at = each->GetTransform().Position();
                each->Uid == node && (at - start).Length() < (nearest - start).Length())
                nearest = at;
        body.SetPosition(nearest + Vector3{-3, 1.2f, -6});
        body.ForceRotateTo(nearest + Vector3{3, 0, 0});
        game.Seconds(0.7);
    }
    void Hold(const std::string& extractor) {
        game.Get<craft::CraftExtendBuildingService>().Craft(extractor, {});
        game.Seconds(0.7);
        for (int i = 0; i < 18 && !IsRight(); ++i) Look(20, -16);
    }
    stations::ExtractorInstance* Placed() {
        const auto all = game.Get<stations::ExtractorManager>().GetAll();
        return all.empty() ? nullptr : all.back();
    }
    void Use() {
        game.Get<app::InteractWithBuilding>().Fire(*game.GetWorld().FindAll<stations::UiExtractorComponent>().back());
        game.Seconds(0.6);
    }
    void Restart() {
        game.Frames(2);
        game.Kill(), game.Start();
        ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    }
};

}  // namespace

TEST(Extractors, AMillCutsWhileHeIsAway) {
    Digger player;
    AfterStory& game = player.game;
    game.Get<money::dublon::Add>().Fire(500, "test");
    const int logs = game.Has("Log");
    player.GoTo("DeadTree");
    player.Hold("Lumbermill");
    game.Screenshot("extractor-preview");
    ASSERT_TRUE(player.IsRight());
    EXPECT_TRUE(game.IsOpen("ExtractorEfficiencyView"));
    player.Hammer();
    const stations::ExtractorInstance* mill = player.Placed();
    ASSERT_TRUE(mill);
    const int trees = mill->GetProduct("Log")->Sources;
    EXPECT_GT(trees, 0);
    game.Seconds(1);
    game.Screenshot("extractor");
    player.Hold("Quarry");
    const auto why = [&] { return game.Get<building::LimitsManager>().GetLimitAlert(); };
    for (int i = 0; i < 18 && why() != "ExtractorNear"; ++i) player.Look(20, -16);
    EXPECT_EQ("ExtractorNear", why());
    player.Hammer();
    game.Screenshot("extractor-near");
    player.Tap("ReplacePanel/Cancel");

    game.MoveDate(4 * Hour + 60);
    player.Use();
    game.Screenshot("extractor-full");
    EXPECT_EQ(20, mill->GetProduct("Log")->GetAll()) << "a cell is full, and the mill rests";
    EXPECT_FALSE(mill->GetProduct("Log")->Producing);
    player.Tap("ExtractorView/Work/1/Ruby");
    ASSERT_TRUE(game.IsOpen("VideoOrDublonsExtendedPopup"));
    game.Screenshot("extractor-cell");
    player.Tap("VideoOrDublonsExtendedPopup/Main/Station/Buttons/Buy");
    EXPECT_FALSE(mill->GetProduct("Log")->Cells.RubyCell.Locked);
    EXPECT_TRUE(mill->GetProduct("Log")->Producing);
    game.Screenshot("extractor-works");
    const auto counted = game.Hear<app::ItemsRefresh>();  // by quests
    player.Tap("ExtractorView/Work/1/Take");
    EXPECT_EQ(logs + 20, game.Has("Log"));
    EXPECT_EQ(1u, counted->size());

    player.Restart();
    EXPECT_EQ(logs + 20, game.Has("Log"));
    game.MoveDate(30 * Hour);
    game.GoDown();
    mill = player.Placed();
    ASSERT_TRUE(mill) << "it stands there again";
    EXPECT_EQ(trees, mill->GetProduct("Log")->Sources);
    EXPECT_EQ(40, mill->GetProduct("Log")->GetAll()) << "both open cells are full";

    game.Give("Plank", 20), game.Give("Gear", 1);
    player.Use();
    player.Tap("ExtractorView/Work/Upgrade");
    game.Screenshot("extractor-upgrade");
    player.Tap("ExtractorView/Next/Upgrade");
    EXPECT_EQ(2, mill->Level());
    EXPECT_EQ(0, game.Has("Gear"));
    game.Screenshot("extractor-upgraded");
    player.Restart();
    game.GoDown();
    mill = player.Placed();
    EXPECT_EQ(2, mill->Level());

    player.Use();
    player.Tap("ExtractorView/Work/1/Take");
    EXPECT_EQ(0, mill->GetProduct("Log")->GetAll());
    game.Fold(7 * Hour);
    game.Frames(2);
    EXPECT_EQ(40, mill->GetProduct("Log")->GetAll()) << "it works on while the game is folded away";
}

TEST(Extractors, EachKindWorksWhereItsSourcesAre) {
    for (const auto& [kind, source] : {std::pair{"Quarry", "Boulder"}, {"Harvester", "PricklyPear"}}) {
        Digger player;
        player.GoTo(source);
        player.Hold(kind);
        ASSERT_TRUE(player.IsRight()) << kind;
        player.Hammer();
        player.game.Seconds(1);
        player.game.Screenshot(std::string("extractor-") + kind);
        player.Use();
        player.game.Screenshot(std::string("extractor-window-") + kind);
        EXPECT_TRUE(player.Placed()->Products().front().Producing);
        const auto smokes = [&] {
            const auto& piece = player.game.GetWorld().FindAll<stations::UiExtractorComponent>().back()->Object();
            const auto* smoke = piece.GetBelow<engine::Particles>();
            return smoke && smoke->IsPlaying();
        };
        EXPECT_TRUE(smokes());
        player.Tap("Backpack/Main/Close");
        player.game.Get<world::RecallManager>().ReturnToRaft();
        player.game.Seconds(2);
        player.game.GoDown();
        EXPECT_TRUE(smokes()) << "it has slept, and works on";
    }
}

TEST(Extractors, GoWithTheirPieceAndFitTabletsAndRussian) {
    Digger player;
    AfterStory& game = player.game;
    player.GoTo("Boulder");
    player.Hold("Quarry");
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    game.GetWorld().Get<engine::Window>().SetSize(960, 720);
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Frames(2);
    player.Use();
    game.Screenshot("extractor-tablet");
    player.Tap("ExtractorView/Work/Upgrade");
    game.Screenshot("extractor-tablet-upgrade");
    player.Tap("Backpack/Main/Close");

    const std::string uid = player.Placed()->Uid;
    auto& data = game.Get<stations::ExtractorData>();
    ASSERT_TRUE(data.TryGet(uid));
    auto& build = game.Get<building::INewBuild>();
    const auto place = building::NewBuildKey::Loc_Start;
    for (const auto& piece : build.GetAllBuildings(place))
        if (piece.Value->Unique == uid) {
            for (auto* part : piece.Object->GetAllBelow<building::IDestroyable>()) part->OnDestroyed();
            build.Destroy(piece.Value->InstanceId, place);
            break;
        }
    game.Frames(3);
    EXPECT_FALSE(player.Placed());
    EXPECT_FALSE(data.TryGet(uid)) << "nothing is kept of what was taken apart";
}
