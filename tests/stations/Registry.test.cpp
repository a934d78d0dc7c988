// Stations come and go with their pieces; what is in them stays as long as the piece is saved.

#include "engine/scene/World.h"
#include "game/app/save/PlayerJson.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

namespace stations {

// Puts up a station's piece, takes it down and puts it up again under the same Uid, to see what
// the station remembers. Show makes the component and returns the instance found for it; Hide
// destroys the component shown last, so it needs a Show before it, and the reference from that
// Show is not to be used afterwards. Whether a chest's contents come back depends on the pieces
// saved in NewBuildData.
struct Registry : testing::Test {
    Registry() { game.Frames(2); }
    StationInstance& Show(const std::string& station = "ChestNormal") {  // the piece, as building does
        engine::SceneObject& object = game.GetWorld().Make("Chest");
        component = &object.Add<UIStationComponent>();
        engine::FromJson(R"({ "Uid": "Chest.7", "_station": ")" + station + "\" }", *component);
        stations.InitializeStation(*component);
        return *stations.FindInstance("Chest.7");
    }
    void Hide() {
        // Called by hand: the instance has to be gone at once, before a frame has run.
        component->OnDestroyed();
        component->Object().Destroy();
        EXPECT_FALSE(stations.FindInstance("Chest.7"));
        game.Frames(2);
    }
    engine::Play game{{.Scene = "Game"}};
    StationManager& stations = game.Get<StationManager>();
    building::NewBuildData& pieces = game.Get<building::NewBuildData>();
    UIStationComponent* component = nullptr;
};

TEST_F(Registry, AHiddenRaftKeepsWhatIsInItsChests) {
    using enum building::NewBuildKey;
    // The Unique, 7, is the end of the station's Uid, Chest.7.
    pieces.AddAndSave({.Unique = "7", .Uid = "ChestNormal"}, Raft_Island);
    Show().StorageInput->At(0).Put(*game.Get<items::Items>().Get("Log"), 5);
    Hide();
    EXPECT_EQ(5, Show().StorageInput->At(0).Quantity);
    // The saved piece goes first, while the station is still shown; the Hide after it then drops
    // the contents.
    pieces.RemoveAndSave(Raft_Island, "7");
    Hide();
    EXPECT_TRUE(Show().StorageInput->IsEmpty()) << "it was removed for good";
    Hide();
    app::PlayerJson saved;
    game.Get<items::ContainersFactory>().Save(saved);
    for (const std::string& key : saved.UidEntries) EXPECT_FALSE(key.ends_with("Chest.7")) << key << " is nobody's";
}

TEST_F(Registry, ANewBarrelIsNoFullerThanTheLast) {
    // This test saves no piece, and Picks stays nevertheless.
    Show("LotteryBox").Entry("Picks")->Value = 3;
    Hide();
    EXPECT_EQ(3, Show("LotteryBox").Entry("Picks")->Value);
}

TEST_F(Registry, IsSilentAboutWhatIsNotItsOwn) {
    game.Get<worldmap::OpenStationInBuilding>().Fire("static.building.Quarry");
    EXPECT_FALSE(stations.Current);
    EXPECT_TRUE(stations.InitializeStationInBuilding("static.building.Workbench1", "Workbench"));
    EXPECT_FALSE(stations.InitializeStationInBuilding("static.building.Workbench1", "Workbench")) << "only once";
}

}  // namespace stations
