// Lucky cards, and what they buy, by touches: build/play/perks-*.png.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/offers/perks/FreePerksService.h"
#include "game/offers/perks/PerkCardComponent.h"
#include "game/offers/perks/PerkCardsFabric.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

namespace quests {
class ModernQuestsZarrowJournalManager;
}

using namespace offers;

namespace {

struct Lucky : AfterStory {
    int Cards() { return Get<PerksSaver>().GetCards(); }
    int Level(PerkNames perk) {
        for (const PerkLevelSaveValue& each : Get<PerksSaver>().GetPerkLevels())
            if (each.Uid == perk) return each.Level;
        return -1;
    }
    std::size_t Lying() { return Get<PerkCardsFabric>().Perks().size(); }
    void OpenPerks() {
        using quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue;
        Get<ui::WindowsController>().Window<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>().Fire(
            {.Tab = quests::TabNames::Perks});
        Seconds(0.8);
    }
    void Raise(int perk) {
        engine::SceneObject& cell = *At("PerksPanel/Perks").Children()[perk];
        Finger().Tap(*cell.Child("Raise"));
        Frames(2);
    }
};

}  // namespace

TEST(Perks, ThreeCardsADayLieInFarPlaces) {
    Lucky game;
    game.Seconds(1);
    game.GoDown("Loc_Resources");
    ASSERT_EQ(3u, game.Lying());
    engine::SceneObject& card = *game.Get<PerkCardsFabric>().Perks().front();
    const engine::Vector3 place = card.GetTransform().Position();
    auto& player = game.Player();
    player.SetPosition(place + engine::Vector3{1.1f, 1, -1.1f});
    player.ForceRotateTo(place + engine::Vector3::Up() * 0.15f);
    game.Seconds(0.6);
    game.Screenshot("perks-card");
    game.Finger().Tap(engine::Vector2{640, 360});
    game.Seconds(1);
    game.Screenshot("perks-found");
    EXPECT_EQ(2u, game.Lying());
    game.Kill(), game.Start(), game.Seconds(1);
    EXPECT_EQ(1, game.Cards());

    // However often he comes back, the day has three; the next one has three again.
    game.GoDown("Loc_SweetWater");
    EXPECT_EQ(2u, game.Lying());
    for (int left = 2; left > 0; --left) {
        game.Get<PerkResHit>().Fire(*game.Get<PerkCardsFabric>().Perks().front());
        game.Frames(2);
    }
    const auto* hidden = game.GetWorld().FindAll<PerkCardComponent>(engine::Inactive::Include).front();
    game.Get<PerkResHit>().Fire(hidden->Object());
    EXPECT_EQ(3, game.Cards());
    game.GoDown("Loc_Resources");
    EXPECT_EQ(0u, game.Lying());
    game.MoveDate(24 * 60 * 60);
    game.GoDown("Loc_SweetWater");
    EXPECT_EQ(3u, game.Lying());
}

TEST(Perks, CardsRaiseThemAndTheStoryGivesOneLevel) {
    Lucky game;
    game.Seconds(1);
    game.Get<PerkAddSignal>().Fire(7, "test");
    game.OpenPerks();
    game.Screenshots("perks-panel");
    static_cast<engine::Play&>(game).Tap("PerksPanel/Prize/Take");
    EXPECT_EQ(1, game.Has("Lockpick")) << "for five cards";
    game.Screenshot("perks-prize");
    game.Raise(0);
    game.Raise(0);
    EXPECT_EQ(1, game.Level(PerkNames::Catcher)) << "it is deaf until the new price is shown";
    game.Seconds(0.5);
    game.Screenshot("perks-raised");
    EXPECT_NEAR(1.03f, PerksManager::GetCurrentCoef(PerkNames::Catcher), 1e-4);
    game.Seconds(2);
    game.Raise(0);
    EXPECT_EQ(2, game.Level(PerkNames::Catcher));
    EXPECT_EQ(1, game.Cards());
    game.Seconds(2.5);
    game.Raise(1);
    game.Seconds(0.5);
    game.Screenshot("perks-short");
    EXPECT_EQ(0, game.Level(PerkNames::Unbreakable));
    EXPECT_TRUE(game.IsOpen("HintButtonView"));

    // While a step is about one perk, it gives one level, however often he comes back.
    for (int i = 0; i < 2; ++i) {
        game.Kill(), game.Start(), game.Seconds(1);
        FreePerksService::FreePerk = PerkNames::Strength;
        FreePerksService::Step = "Cure.2";
        game.OpenPerks();
        if (i == 0) game.Screenshot("perks-free");
        game.Raise(4);
        EXPECT_EQ(1, game.Level(PerkNames::Strength));
        EXPECT_EQ(0, game.Cards());
        game.Seconds(2.5);
    }
}

TEST(Perks, CuriosityTeachesAndGoodHumourProtects) {
    Lucky game;
    game.Seconds(1);
    game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage().At(1).Put(
        *game.Get<items::Items>().Get("HideShirt"));
    auto& level = game.Get<player::ExperienceManager>();
    const auto learns = [&] {
        const int before = level.CurrentExperience();
        for (int i = 0; i < 20; ++i) level.AddExperience(player::ExpType::Loot);
        return level.CurrentExperience() - before;
    };
    const auto armor = [&] { return game.Get<items::IPlayerParameters>().GetFullArmor(); };
    const int learned = learns(), protects = armor();
    for (const PerkNames perk : {PerkNames::Readiness, PerkNames::Liveliness})
        for (int i = 0; i < 5; ++i) {
            game.Get<PerkAddSignal>().Fire(20, "test");
            game.Get<PerksSaver>().NextLevel(perk);
            game.Get<PerksManager>().PerkChange(perk);
        }
    EXPECT_NEAR(learned * 1.3, learns(), 1);
    EXPECT_LT(protects, armor());
}

// Windows say by how much.
TEST(Skills, AMendersClothesLastLonger) {
    AfterStory game;
    game.Seconds(1);
    items::IStorage& worn = game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage();
    const items::Item& shirt = *game.Get<items::Items>().Get("HideShirt");
    const auto marks = [&] {
        constexpr int blows = 190;
        worn.At(1).Reset(), worn.At(1).Put(shirt);
        for (int i = 0; i < blows; ++i) game.Get<app::Damage>().Fire(true, "Wolf", 0);
        return shirt.Durability - worn.At(1).Durability;
    };
    EXPECT_EQ(190, marks());
    player::SkillEffectsManager::SetDictionary(player::SkillEffectType::CheapRepair, 1.3f);
    EXPECT_NEAR(190 / 1.3, marks(), 20);
}
