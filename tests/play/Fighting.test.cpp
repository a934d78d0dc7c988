// Fights by touches: build/play/fighting-*.png.

#include "game/actions/arms/ArmsDrawer.h"
#include "game/app/settings/GameSettings.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/menus/settings/SettingsSaved.h"
#include "tests/actions/Beast.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

struct Arena : Yard {
    explicit Arena(EAttackMode mode = EAttackMode::Advanced) {
        game.Get<app::GameSettings>().SetAttackMode(mode);
        game.Get<menus::SettingsSaved>().Fire();
    }
    items::Cell& Hold(const char* item, int durability = 0, int cell = 0) {
        items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
        belt.At(cell).Reset();
        if (item) belt.At(cell).Put(*game.Get<items::Items>().Get(item), 1, durability);
        belt.Fire();
        game.Seconds(0.9);
        return belt.At(cell);
    }
    void LookAt(const engine::Component& thing, float up = 0.7f) {
        Body().ForceRotateTo(thing.GetTransform().Position() + engine::Vector3::Up() * up);
        game.Seconds(0.3);
    }
    void Press(double seconds) {
        game.Finger(1).Tap(game.At("UIControll/Action"));
        game.Seconds(seconds);
    }
};

}  // namespace

TEST(Fighting, WithWhatHeFindsInTheFirstHour) {
    Arena arena;
    for (const char* weapon : {"", "BigAxe", "WoodenSpear", "BoneKnife"}) {
        SCOPED_TRACE(weapon);
        const engine::Ref<Beast> wolf = &Beast::Put(arena, 2.2f);
        arena.Hold(*weapon ? weapon : nullptr);
        arena.LookAt(*wolf);
        const std::string name = std::string("fighting-") + (*weapon ? weapon : "Fist");
        arena.game.Screenshot(name);
        arena.game.Finger(1).Tap(arena.game.At("UIControll/Action"));
        ASSERT_TRUE(arena.game.Until([&] { return !wolf->Hits.empty(); }, 2));
        arena.game.Frames(3);
        arena.game.Screenshot(name + "-hit");
        arena.game.Seconds(2);
        EXPECT_EQ(1u, wolf->Hits.size());
        wolf->Object().Destroy();
    }
}
