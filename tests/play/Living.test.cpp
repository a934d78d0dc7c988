// Somebody presses whatever he sees, is hurt, starves, grows and dies, and is killed at any frame: there is always a way
// on, and what he was at the last save he is again.

#include "engine/input/Touches.h"
#include "engine/scene/Transform.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/settings/AbTestManager.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/record/PlayerManager.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/player/tabs/MainWindows.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <random>
#include <set>

using namespace engine;

namespace {

struct Living : AfterStory {
    explicit Living(unsigned seed) : random(seed) {
        WaitForRaft();
        auto& tests = Get<app::AbTestManager>();
        tests.Init();
        for (; seed % 3; --seed) tests.NextTest("PlayerDeathTest");  // each way to die in its turn
    }
    int Any(std::size_t count) { return static_cast<int>(random() % count); }
    bool IsDead() { return Get<player::PlayerManager>().GetPlayerJson()->IsDie; }
    int Windows() { return Get<ui::WindowsController>().OpenWindows(); }

    std::string Kept() {
        const auto& player = *Get<player::PlayerManager>().GetPlayerJson();
        std::string text;
        const auto add = [&](const char* name, int value) { text += name + std::to_string(value) + ' '; };
        add("level ", player.Level);
        add("experience ", static_cast<int>(player.CurrentExpirience));
        add("dublons ", player.Dublon);
        add("watches ", Get<player::WatchManager>().Watch());
        add("charges ", Get<player::FallInsuranceChargeModel>().ChargeCounter());
        for (const auto& skill : Get<player::SkillsUpSaver>().Skills()) add((skill.Uid + " ").c_str(), skill.Level);
        if (player.IsDie) return text;
        for (const char* scale : {"Hunger", "Thirst"})
            add(scale, Get<player::ICharacteristicManager>().GetCharacteristic(scale)->Value());
        return text;
    }
    void Pass(int frames) {
        for (; frames > 0; --frames) {
            Frames(1), kept.insert(Kept());
            deadFrames = IsDead() && !IsAsked() ? deadFrames + 1 : 0;
            ASSERT_LT(deadFrames, 300) << "dead, and not asked";
        }
    }
    bool IsAsked() { return Find("StatisticsWindow") || Find("StatisticsWindow2"); }

    void PressAny() {
        std::map<std::string, std::vector<ui::UISimpleButton*>> groups;  // a long list counts once
        for (auto* button : GetWorld().FindAll<ui::UISimpleButton>()) {
            std::string path;
            for (const Transform* at = button->GetTransform().Parent(); at; at = at->Parent())
                path = at->Object().Name() + "/" + path;
            const bool leads = path.find("ExitFromGame/Main/Buttons") != std::string::npos;  // out of the game
            if (button->Object().ActiveInScene() && !leads) groups[path].push_back(button);
        }
        if (groups.empty()) return;
        const auto& group = std::next(groups.begin(), Any(groups.size()))->second;
        const SceneObject& button = group[Any(group.size())]->Object();
        last = button.Name();
        Finger().Tap(button);
    }
    void Live() {
        constexpr const char *windows[]{"Backpack", "Craft", "Mail", "Skills", "Settings"}, *scales[]{"Hunger", "Thirst"},
            *things[]{"Bottle", "MeatFried", "MedKit", "Meat", "SoftCoin"};
        const int what = Any(24);
        last = std::to_string(what);
        if (what == 0) Get<app::Damage>().Fire(true, "Wolf", 5 + Any(90));
        if (what == 1) Get<app::Damage>().Fire(false, "Fall", 5 + Any(60));
        if (what == 2) Get<player::ICharacteristicManager>().Change(scales[Any(2)], {player::EffectType::down, 0, Any(90), "test"});
        if (what == 3) Get<player::ExperienceManager>().AddQuantityExperience(Any(400));
        if (what == 4) Get<offers::dublon::Add>().Fire(Any(60), "test");
        if (what == 5) Give(things[Any(5)], 1 + Any(100));
        if (what == 6) Any(2) ? Fold(Any(2) ? 5 : 3000) : MoveDate((Any(3) - 1) * 5e6);
        if (what == 7) Pass(60 * Any(10));
        if (what == 8) PressBack();
        if (what == 9 && !IsDead() && Get<player::IHealth>().GetCurrent() > 0) Get<player::MainWindows>().Open(windows[Any(5)]);
        if (what > 9) PressAny();
        Pass(Any(3) ? 1 + Any(40) : 1);
    }
    void KillAndStart() {
        Kill(), Start(), Frames(1);
        EXPECT_TRUE(kept.contains(Kept())) << Kept() << "was never so";
        kept.clear();
        WaitForRaft();
    }
    void FindTheWayOut() {
        Pass(90);
        const auto isOut = [&] { return Windows() == 1 && !IsDead() && IsOpen("UIControll/Settings"); };
        for (int tries = 0; tries < 30 && !isOut(); ++tries) {
            for (const char* way : {"StatisticsWindow/Free/Go", "StatisticsWindow2/Free/Go", "NearDeathPopup/Main/Close", "ReplacePanel/Cancel"})
                if (IsOpen(way)) Tap(way, 1);
            PressBack();
            Pass(60);
        }
        EXPECT_TRUE(isOut()) << "no way out";
    }

    std::mt19937 random;
    std::string last;
    std::set<std::string> kept;  // as each frame left it
    int deadFrames = 0;
};

}  // namespace

TEST(Living, ThereIsAlwaysAWayOn) {
    for (const unsigned seed : {1u, 2u, 3u}) {  // others, and more steps, look further
        Living game(seed);
        for (int step = 0; step < 120 && !testing::Test::HasFailure(); ++step) {
            game.Live();
            if (!game.Any(30)) game.KillAndStart();
            if (!game.Any(30)) game.FindTheWayOut();
            if (testing::Test::HasFailure()) ADD_FAILURE() << seed << ", " << step << ": " << game.last;
        }
    }
}
