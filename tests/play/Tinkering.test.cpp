// Somebody builds, moves and removes at random, as fast as he can: whatever he does, the raft stays whole.

#include "game/building/pieces/NewConstructions.h"
#include "game/building/pieces/Turns.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;
using enum building::NewConstructionTypes;

namespace {

constexpr auto Raft = building::NewBuildKey::Raft_Island;

struct Tinkerer : Carpenter {
    std::mt19937 chance{7};
    int Any(int count) { return static_cast<int>(chance() % static_cast<unsigned>(count)); }
    float Near() { return static_cast<float>(Any(400)) / 100 - 2; }
    std::vector<building::NewBuildFullValue> Standing() {
        auto all = game.Get<building::INewBuild>().GetAllBuildings(Raft);
        std::erase_if(all, [](auto& each) { return each.Type == ForbiddenZone; });
        return all;
    }
    void Press(const std::string& button, double seconds) {
        if (game.IsOpen(button)) Tap(button.c_str(), seconds);
    }
    void Aim() {
        const auto all = Standing();
        LookAt(all[Any(static_cast<int>(all.size()))].Value->Position + Vector3{Near(), Near() + 1, Near()});
        for (int turns = Any(4); turns > 0; --turns) Press("ReplacePanel/Rotate", 0.05);
    }
    void Tinker() {
        auto floors = Standing();
        std::erase_if(floors, [](auto& each) { return each.Type != Floor; });
        const Vector3 floor = floors[Any(static_cast<int>(floors.size()))].Value->Position;
        game.Get<actions::Movement>().SetLocalPosition(floor + Vector3{0.2f, 0.9f, 0.3f});
        game.Seconds(0.2);
        constexpr const char* kinds[]{"WoodenFoundation", "WoodenWall", "HalfFloor",   "Railing", "Post",
                                      "Platform",         "Lantern",    "ChestNormal", "Rug",     "WindNet"};
        if (Any(3))
            Hold(kinds[Any(std::size(kinds))]);
        else
            Press("UIControll/Replace", 0.2);
        for (int i = 0; i < 3; ++i) {
            Aim();
            Press("ReplacePanel/Take", 0.1);
            Aim();
            if (!Any(12)) Press("ReplacePanel/Remove", 0.4), Press("YesNoPopup/Main/Buttons/Yes", 0.4);
            Press("ReplacePanel/Place", Any(2) ? 1 : 0.1);
        }
        game.Seconds(1);
        Press("ReplacePanel/Cancel", 0.4);
    }

    // The room that a piece takes, and a little more.
    Bounds Room(const building::NewBuildFullValue& piece) {
        Vector3 size = game.Get<building::NewConstructions>().Find(piece.Value->Uid)->Size;
        if (building::IsAcross(piece.Value->Angle.y)) std::swap(size.x, size.z);
        if (building::IsDiagonal(piece.Value->Angle.y)) size.z = size.x;
        return {piece.Value->Position + Vector3::Up() * (size.y / 2), size + Vector3::One() * 0.4f};
    }
    std::size_t Joined() {  // to the first piece, by others
        std::vector<Bounds> rooms;
        for (const auto& each : Standing()) rooms.push_back(Room(each));
        std::vector<Bounds> open{rooms.back()};
        rooms.pop_back();
        std::size_t count = 0;
        for (; !open.empty(); ++count) {
            const Bounds from = open.back();
            open.pop_back();
            const auto apart =
                std::partition(rooms.begin(), rooms.end(), [&](auto& room) { return !from.Meets(room); });
            open.insert(open.end(), apart, rooms.end());
            rooms.erase(apart, rooms.end());
        }
        return count;
    }
};

}  // namespace

TEST(Tinkering, LeavesNothingInTheAirAndLosesNothing) {
    Tinkerer player;
    player.Turn();
    for (int i = 0; i < 60; ++i) {
        player.Tinker();
        ASSERT_TRUE(player.game.IsOpen("UIControll/Replace")) << i;
        const auto all = player.Standing();
        ASSERT_EQ(all.size(), player.Joined()) << i;
        for (const auto& each : all) {
            ASSERT_TRUE(each.Object && each.Object->Active()) << i << each.Value->Uid;
            EXPECT_EQ(each.Value->Position, each.Object->GetTransform().LocalPosition()) << i << each.Value->Uid;
        }
    }
    EXPECT_GT(player.Standing().size(), 30u);
    player.ExpectAllTomorrow();
}
