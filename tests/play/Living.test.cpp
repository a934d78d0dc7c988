// Somebody presses whatever he sees, is hurt, starves, grows and dies, is called away, and killed at any frame: he always
// finds back to his raft, and what he was at the last save he is again.

#include "engine/audio/Audio.h"
#include "engine/time/Clock.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/settings/AbTestManager.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/player/tabs/MainWindows.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

#include <set>

using namespace engine;

namespace {

struct Living : Restless {
    explicit Living(unsigned seed) : Restless(seed) {
        WaitForRaft();
        auto& tests = Get<app::AbTestManager>();
        tests.Init();
        for (; seed % 3; --seed) tests.NextTest("PlayerDeathTest");  // each way to die in its turn
    }

    std::string Kept() {
        const auto& player = *Get<app::PlayerManager>().GetPlayerJson();
        std::string text;
        const auto add = [&](const std::string& name, int value) { text += name + ' ' + std::to_string(value) + ' '; };
        add("level", player.Level);
        add("experience", static_cast<int>(player.CurrentExpirience));
        add("dublons", player.Dublon);
        add("watches", Get<player::WatchManager>().Watch());
        add("charges", Get<player::FallInsuranceChargeModel>().ChargeCounter());
        for (const auto& skill : Get<player::SkillsUpSaver>().Skills()) add(skill.Uid, skill.Level);
        if (player.IsDie) return text;
        for (const char* scale : {"Hunger", "Thirst"})
            add(scale, Get<player::ICharacteristicManager>().GetCharacteristic(scale)->Value());
        return text;
    }
    void Pass(int frames) {
        for (; frames > 0; --frames) {
            Frames(1);
            if (!IsInGame()) continue;
            kept.insert(Kept());
            deadFrames = IsDead() && !Find("StatisticsWindow") && !Find("StatisticsWindow2") ? deadFrames + 1 : 0;
            ASSERT_LT(deadFrames, 300) << "dead, and not asked";
        }
    }

    void Live() {
        constexpr const char *windows[]{"Backpack", "Craft", "Mail", "Skills", "Settings"},
            *scales[]{"Hunger", "Thirst"}, *things[]{"Bottle", "MeatFried", "MedKit", "Meat", "SoftCoin"};
        const int what = IsInGame() ? Any(24) : 10;
        if (what < 10) Did += std::to_string(what) + "; ";
        switch (what) {
            case 0:
                Get<app::Damage>().Fire(true, "Wolf", 5 + Any(90));
                break;
            case 1:
                Get<app::Damage>().Fire(false, "Fall", 5 + Any(60));
                break;
            case 2:
                Get<player::ICharacteristicManager>().Change(scales[Any(2)],
                                                             {player::EffectType::down, 0, Any(90), "test"});
                break;
            case 3:
                Get<player::ExperienceManager>().AddQuantityExperience(Any(400));
                break;
            case 4:
                Get<money::dublon::Add>().Fire(Any(60), "test");
                break;
            case 5:
                Give(things[Any(5)], 1 + Any(100));
                break;
            case 6:
                Any(2) ? Fold(Any(2) ? 5 : 50000) : MoveDate((Any(3) - 1) * 5e6);
                break;
            case 7:
                Pass(60 * Any(10));
                break;
            case 8:
                PressBack();
                break;
            case 9:
                if (!IsDead() && Get<player::IHealth>().GetCurrent() > 0)
                    Get<player::MainWindows>().Open(windows[Any(5)]);
                break;
            default:
                PressAny();
        }
        Pass(Any(3) ? 1 + Any(40) : 1);
    }
    void KillAndStart() {
        Kill(), Start(), Frames(1);
        EXPECT_TRUE(kept.contains(Kept())) << Kept() << "was never so";
        kept.clear();
        WaitForRaft();
    }
    void FindBack() {
        EXPECT_TRUE(FindsBack()) << "no way out";
        EXPECT_EQ(1, GetWorld().GetClock().Scale());
        EXPECT_EQ(1, GetWorld().Get<Audio>().Volume());
        EXPECT_TRUE(IsOpen("Player/Head/Hands"));
        Did.clear();
    }

    std::set<std::string> kept;  // as each frame left it
    int deadFrames = 0;
};

}  // namespace

TEST(Living, ThereIsAlwaysAWayOn) {
    for (const unsigned seed : {1u, 2u, 3u}) {
        Living game(seed);
        for (int step = 1; step <= 80 && !HasFailure(); ++step) {
            game.Live();
            if (!game.Any(30)) game.KillAndStart();
            if (step % 20 == 0) game.FindBack();
            if (HasFailure()) ADD_FAILURE() << seed << ", " << step << ": " << game.Did;
        }
    }
}
