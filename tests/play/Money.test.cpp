// The purse, as a player uses it: by touches, with a kill after each exchange. The pictures: build/play/money-*.png.

#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "game/actions/body/Movement.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/IStorage.h"
#include "game/items/storage/StackContainer.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/effects/UiEffectPanel.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <regex>

namespace loot {
class TreasuresMainWindowManager;
}
using namespace engine;
using chains::UsefulHintsType;

namespace {

struct Buyer : AfterStory {
    Buyer() { Wake(); }
    void Wake() {
        WaitForRaft();
        _fire = &Place("Campfire", {2.3f, 0.8f, 3});
        Place("Burner", {1.1f, 0.8f, 3});
    }
    void Restart() { Kill(), Start(), Wake(); }
    void UseFire() { Get<app::InteractWithBuilding>().Fire(*_fire), Seconds(0.6); }
    int Cell(const char* status) {  // of the fire
        return static_cast<int>(Get<stations::StationManager>().FindInstance("Campfire.1")->Entry(status)->Value);
    }
    // What stands on a button.
    int Price(std::string_view button) {
        std::string all;
        for (const Text* each : At(button).GetAllBelow<Text>()) all += each->GetText() + " ";
        std::smatch number;
        return std::regex_search(all, number, std::regex("\\d+")) ? std::stoi(number.str()) : -1;
    }

private:
    Ref<stations::UIStationComponent> _fire;
};

struct Ware {
    const char* Name;
    std::function<void(Buyer&)> Open;
    const char* Button;
    std::function<int(Buyer&)> Owned;
    const char* Again = nullptr;  // what he taps to see the button again, once he was told that he can't pay
    const char* Price = Button;   // where it stands
    friend void PrintTo(const Ware& ware, std::ostream* out) { *out << ware.Name; }
};

const std::vector<Ware> wares{
    {"Pockets", [](Buyer& game) { game.Tap("UIControll/Backpack", 1); }, "InventoryExtendable/Cells/Content/More/Buy",
     [](Buyer& game) { return game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().Length(); }},
    {"Extension",
     [](Buyer& game) {
         game.Tap("UIControll/Backpack", 1);
         game.Finger().Tap(*game.At("InventoryExtendable/Cells/Content/Extension").Children().front());
         game.Seconds(0.7);
     },
     "VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Buy",
     [](Buyer& game) { return game.Get<items::PlayerBackpacksManager>().SizeExtend(); }},
    {"Strength",
     [](Buyer& game) {
         game.Get<craft::ICraftStaminaManager>().Spend(60);
         game.Tap("UIControll/Settings", 1);
         game.Tap("Dashboard/Main/Blocks/Stamina");
     },
     "Dashboard/Main/StaminaUp/Buy", [](Buyer& game) { return game.Get<craft::ICraftStaminaManager>().GetCurrent(); }},
    {"Roast",
     [](Buyer& game) {
         game.UseFire();
         game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
         game.Tap("SequenceStation/Recipe/Buttons/Cook");
         game.Tap("SequenceStation/Hurry");
     },
     "SpeedUpPopup/Main/Buttons/Buy", [](Buyer& game) { return game.Cell("Status0"); }, "SequenceStation/Hurry"},
    {"Charcoal",
     [](Buyer& game) {
         game.Get<items::PlayerBackpacksManager>().GetBackpack().Remove("Log", game.Has("Log") - 3);
         game.UseFire();
         game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/2");
         game.Tap("SequenceStation/Recipe/Buttons/Cook");
         game.Tap("SpeedUpPopup/Main/Close", 0.7);  // who declines can ask again
         game.Tap("SequenceStation/Recipe/Buttons/Cook");
     },
     "SpeedUpPopup/Main/Buttons/Buy", [](Buyer& game) { return game.Cell("MainStatus"); }},
    {"Rope",
     [](Buyer& game) {
         game.Get<player::FallInsuranceChargeModel>().AddCharges(-1);
         game.Seconds(0.5);
         game.Tap("FallInsuranceStatus/Icon", 0.6);
     },
     "HintButtonView/Titled/Right/Paid",
     [](Buyer& game) { return *game.Get<player::FallInsuranceChargeModel>().ChargeCounter(); },
     "FallInsuranceStatus/Icon", "HintButtonView/Titled/Right"},
    {"Skull",
     [](Buyer& game) {
         game.Get<loot::ITreasureReceiver>().Add();
         game.Get<ui::WindowsController>().Window<loot::TreasuresMainWindowManager>().Fire();
         game.Seconds(0.7);
     },
     "TreasuresMainWindow/Main/Buttons/Buy",
     [](Buyer& game) { return game.Get<loot::ITreasureReceiver>().GetReceived(); }},
};

struct Wares : testing::TestWithParam<Ware> {};

}  // namespace

TEST_P(Wares, CostWhatIsShownAndOnlyOnce) {
    const Ware& ware = GetParam();
    Buyer game;
    ware.Open(game);
    ASSERT_TRUE(game.IsOpen(ware.Button));
    game.Screenshot(std::string("money-") + ware.Name);
    const int price = game.Price(ware.Price), owned = ware.Owned(game);
    ASSERT_LT(0, price);

    game.Dublons() = price - 1;
    game.Tap(ware.Button, 0.7);
    ASSERT_TRUE(game.IsOpen("DublonOfferWindow3Purchases")) << "he is offered more of them";
    game.Tap("DublonOfferWindow3Purchases/Main/No", 0.7);
    EXPECT_EQ(price - 1, game.Dublons());
    EXPECT_EQ(owned, ware.Owned(game));

    game.Dublons() = price;
    if (ware.Again) game.Tap(ware.Again);
    ASSERT_TRUE(game.IsOpen(ware.Button)) << "he can still buy it";
    game.Tap(ware.Button, 0.1);
    if (game.IsOpen("YesNoPopup")) game.Seconds(0.5), game.Tap("YesNoPopup/Main/Buttons/Yes", 0.5);
    EXPECT_EQ(0, game.Dublons());
    const int bought = ware.Owned(game);
    EXPECT_LT(owned, bought);
    game.Restart();
    EXPECT_EQ(0, game.Dublons());
    EXPECT_EQ(bought, ware.Owned(game));
}
INSTANTIATE_TEST_SUITE_P(Money, Wares, testing::ValuesIn(wares), [](const auto& ware) { return ware.param.Name; });

TEST(Money, IsCountedInThePurse) {
    Buyer game;
    const Text& number = *game.At("StatusBar/Purse/Numbers/Dublons/Number").Get<Text>();
    EXPECT_EQ("15", number.GetText());
    const auto change = [&](auto&& fire, int between, int then) {
        fire();
        game.Seconds(0.3);
        EXPECT_NE(std::to_string(between), number.GetText());
        EXPECT_NE(std::to_string(then), number.GetText());
        game.Seconds(0.7);
        EXPECT_EQ(std::to_string(then), number.GetText());
    };
    change([&] { game.Get<money::dublon::Add>().Fire(500, "test"); }, 15, 515);
    change([&] { game.Get<money::dublon::Subtract>().Fire(400, {}, {}, "test"); }, 515, 115);
    game.Tap("StatusBar/Purse/Numbers/Dublons");
    game.Screenshots("money-purse");
    EXPECT_TRUE(game.IsOpen("Bank"));
}

TEST(Money, ThatIsShortIsOfferedInTheShop) {
    Buyer game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(2);
    game.Get<player::SkillsManager>().Open();
    game.Seconds(4.5);
    game.Tap("SkillBuyPopup/Ways/Go");
    game.Tap("SkillBuyPopup/Ways/Soft", 0.7);
    game.Screenshot("money-no-coins");
    ASSERT_TRUE(game.IsOpen("Bank"));
    game.PressBack(), game.Seconds(0.7);
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 100});
    game.Tap("SkillBuyPopup/Ways/Soft", 0.1);
    EXPECT_EQ(1, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
    game.Restart();
    EXPECT_EQ(1, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
    EXPECT_EQ(0, game.Get<money::ICoins>().Get(money::CoinsType::Soft));
    EXPECT_EQ(15, game.Dublons());
}

// Where videos pay for a skill, dublons buy only the level after the one that is celebrated.
TEST(Money, DublonsBuyTheNextLevelOfASkill) {
    Buyer game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(6);
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 100});
    game.Get<player::SkillsManager>().Open();
    game.Seconds(4.5);
    game.Tap("SkillBuyPopup/Ways/Go");
    game.Tap("SkillBuyPopup/Ways/Soft", 4);
    const char* button = "SkillAnimation/Main/Ways/Buy";
    ASSERT_TRUE(game.IsOpen(button));
    game.Screenshot("money-skill");
    game.Dublons() = game.Price(button) + 1;
    const int before = game.Dublons();
    game.Tap(button, 0.6);
    EXPECT_EQ(before, game.Dublons()) << "he may only have wanted to go on";
    game.Screenshot("money-skill-asks");
    game.Tap("YesNoPopup/Main/Buttons/Yes", 0.6);
    EXPECT_EQ(1, game.Dublons());
    game.Restart();
    EXPECT_EQ(1, game.Dublons());
    EXPECT_EQ(2, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
}

// --- Who lacks something is offered a quick way to it ---

namespace {

struct Help {
    UsefulHintsType Hint;
    const char* Button;
    std::function<int(Buyer&)> Owned;
    int Gain;
};

int Hunger(Buyer& game) { return game.Get<player::PlayerStatus>().Hunger().Value(); }
int Thirst(Buyer& game) { return game.Get<player::PlayerStatus>().Thirst().Value(); }
int Health(Buyer& game) { return static_cast<int>(game.Get<player::IHealth>().GetCurrent()); }
int Fuel(Buyer& game) { return game.Get<stations::BurnerManager>().GetCurrentFuel(); }
int Soundness(Buyer& game) {
    const auto shown = game.GetWorld().FindAll<player::UiEffect>();
    return std::ranges::none_of(shown, [](const auto* each) { return each->Uid() == "Poison.enemy"; });
}

const std::vector<Help> helps{
    {UsefulHintsType::Food, "Video", Hunger, 20},
    {UsefulHintsType::Food, "Pay", Hunger, 70},
    {UsefulHintsType::Water, "Video", Thirst, 20},
    {UsefulHintsType::Water, "Pay", Thirst, 70},
    {UsefulHintsType::Health, "Video", Health, 20},
    {UsefulHintsType::Health, "Pay", Health, 50},
    {UsefulHintsType::Fuel, "Video", Fuel, 180},
    {UsefulHintsType::Fuel, "Pay", Fuel, 900},
    {UsefulHintsType::Antidot, "Video", Soundness, 1},
    {UsefulHintsType::Antidot, "Pay", Soundness, 1},
    {UsefulHintsType::Log, "Video", [](Buyer& game) { return game.Has("Log"); }, 10},
    {UsefulHintsType::Axe, "Video", [](Buyer& game) { return game.Has("BigAxe"); }, 1},
    {UsefulHintsType::PickAxe, "Video", [](Buyer& game) { return game.Has("PickAxe"); }, 1},
};

void Weaken(Buyer& game, UsefulHintsType needs) {
    game.Get<player::ICharacteristicManager>().Change(
        "Hunger", {.Type = player::EffectType::increment, .Value = 30 - Hunger(game)});
    game.Get<player::ICharacteristicManager>().Change(
        "Thirst", {.Type = player::EffectType::increment, .Value = 30 - Thirst(game)});
    auto& health = game.Get<player::IHealth>();
    health.Change(50 - health.GetCurrent(), "test");
    auto& burner = game.Get<stations::BurnerManager>();
    while (burner.GetCurrentFuel()) burner.BurnFuelWhenFly();
    if (needs == UsefulHintsType::Antidot) {
        auto& targets = game.Get<creatures::IEnemyTargetsManager>();
        game.Get<enemies::EnemyEffectDamage>().Fire(
            *targets.GetOnlyMyTargets({creatures::EnemyTargetType::Player}).front(), "Poison", "Snake");
    }
    game.Frames(2);
}

}  // namespace

TEST(Money, HelpsWhoeverLacksSomethingOnce) {
    Buyer game;
    for (const Help& help : helps) {
        const std::string hint = engine::ToText(help.Hint),
                          button = "UsefulHints/" + hint + "/UsefulWays/" + help.Button;
        SCOPED_TRACE(button);
        Weaken(game, help.Hint);
        const bool isPaid = help.Button == std::string("Pay");
        const int owned = help.Owned(game);
        game.Get<chains::UsefulHintsShow>().Fire(help.Hint);
        game.Seconds(0.7);
        ASSERT_TRUE(game.IsOpen(button));
        game.Screenshot("money-hint-" + hint);
        const int price = isPaid ? game.Price(button) : 0;
        game.Dublons() = price;
        if (help.Hint == UsefulHintsType::Food)
            game.PressKey(isPaid ? "2" : "1");
        else
            game.Tap(button, 0);
        game.Seconds(isPaid ? 1.5 : 6);
        EXPECT_FALSE(game.IsOpen(button));
        EXPECT_EQ(0, game.Dublons());
        const int now = help.Owned(game);
        EXPECT_NEAR(owned + help.Gain, now, 4);
        EXPECT_LT(owned, now);
        game.Restart();
        EXPECT_EQ(0, game.Dublons());
        EXPECT_NEAR(now, help.Owned(game), 1);
    }
}

TEST(Money, FitsTabletsAndRussian) {
    Buyer game;
    game.GetWorld().Get<Window>().SetSize(960, 720);
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    for (const auto hint : {UsefulHintsType::Fuel, UsefulHintsType::Axe}) {
        game.Get<chains::UsefulHintsShow>().Fire(hint);
        game.Seconds(1);
        game.Screenshot("money-tablet-" + ToText(hint));
        game.Seconds(5);
    }
    game.Get<money::dublon::Subtract>().Fire(1000, {}, {}, "test");
    game.Seconds(0.7);
    game.Screenshot("money-tablet-poor");
    game.Tap("DublonOfferWindow3Purchases/Main/No", 0.7);
    items::AddItemData full{.Items = {"Stone", 1000}, .IfNotEnoughPlaceThenSendToMail = true};
    game.Get<app::AddItemGroup>().Fire(full);
    game.Seconds(0.7);
    game.Screenshot("money-tablet-full");
    game.Tap("AdvancedShopPurchasePopup/Main/Blocks/Reward/Buttons/Ok", 1.2);  // the mail lies where its X was
    for (const char* thing : {"NomadBoots", "GourdSeed"})
        game.Get<shop::MailManager>().PutMessage({.Item = thing, .Quantity = 1, .Rare = 3});
    game.Tap("StatusBar/Mail", 0.7);
    game.Screenshot("money-tablet-mail");
    game.Tap("Interface/Mail/Main/List/Content/MailRow/Thing", 0.7);
    game.Screenshot("money-tablet-thing");
}
