// What a fight costs somebody who neither dodges nor flees: he goes for the enemy, and strikes as soon as he can. Each
// creature is met by a player of its tier, with a weapon and clothes of that time. "percent" is of his health.

#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultyManager.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/IHealth.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <algorithm>

using engine::Vector3;

namespace {

constexpr int Rate = 30;  // frames a second

// A tier's number is its place in the table plus one. "Clothes" is the beginning of four item
// names: "Nomad" stands for "NomadHat", "NomadShirt", "NomadPants" and "NomadBoots".
struct Tier {
    int Level;
    const char *Weapon, *Clothes;
    float Reach;  // from which he strikes
};
constexpr Tier Tiers[]{{2, "WoodenSpear", "Nomad", 2.6f},
                       {5, "CopperSpear", "Hide", 2.6f},
                       {10, "BigAxe2", "Scout", 2.4f},
                       {14, "Sabre", "Warden", 2.4f}};

struct Fighter : AfterStory {
    // The base is built before the members, which is why those below can look up the player and
    // his health in its world.
    explicit Fighter(const Tier& tier) : AfterStory({.Scene = "Game", .FrameRate = Rate}), tier(tier) {
        WaitForRaft();
        GoDown("Loc_Resources");
        Get<app::GameSettings>().SetAttackMode(actions::EAttackMode::Advanced);
        // Tells the listeners about the attack mode that was just set.
        Get<menus::SettingsSaved>().Fire();
        Seconds(1);
        // Each fight puts him back here, so all begin on the same ground.
        start = player.Position();
    }
    void Prepare() {
        Get<app::PlayerManager>().GetPlayerJson()->Level = tier.Level - 1;  // as it is kept
        auto& things = Get<items::PlayerBackpacksManager>();
        // Empties the cell first, so that a repeated Prepare replaces the thing, and then lets the
        // storage tell its listeners.
        const auto put = [&](items::IStorage& storage, int cell, const std::string& item) {
            storage.At(cell).Reset();
            storage.At(cell).Put(*Get<items::Items>().Get(item), 1);
            storage.Fire();
        };
        for (int cell = 0; const char* piece : {"Hat", "Shirt", "Pants", "Boots"})
            put(things.GetEquipmentStorage(), cell++, std::string(tier.Clothes) + piece);
        put(things.GetBeltStorage(), 0, tier.Weapon);
        // After the level and the clothes, and before Heal, which fills up to this maximum.
        health.RefreshMax();
        Heal();
        Seconds(1);
    }
    float Heal() {  // by as much
        const float lost = health.GetMax() - health.GetCurrent();
        if (lost > 0) health.Change(static_cast<int>(lost), "bench");
        return lost;
    }

    engine::SceneObject* Meet(const std::string& uid, Vector3 at) {
        // The burrower has a fabric of its own, and needs the anxiety signal and a point on the
        // ground, which a ray finds up to 50 below. The others are created where they're asked
        // for, turned by 180 towards the player.
        if (uid != "Monster") return Get<enemies::IIndependentEnemyFabric>().Create(uid, at, {0, 180, 0}, true);
        Get<creatures::AnxietyMax>().Fire(true);
        const auto ground = GetWorld().Get<engine::Physics>().Ray({at, -Vector3::Up()}, {.Length = 50});
        return Get<creatures::EnemyFabric>().Create(uid, ground.Point, {})->GetObject();
    }
    // A moment after he could.
    void Act(const Vector3& enemy, float reach) {
        // At 30 frames a second, these are 10 and 6 frames. Either count is zero while the other
        // grows. He walks from the 11th frame out of reach on, and taps at the 12th, 18th and 24th
        // within it, five times a second. Height is left out of the distance.
        constexpr int moment = Rate / 3, press = Rate / 5;
        player.ForceRotateTo(enemy);
        const bool isNear = Distance(enemy.xz(), player.Position().xz()) < reach;
        _far = isNear ? 0 : _far + 1, _near = isNear ? _near + 1 : 0;
        if (_far > moment) player.Move({0, 0, 4});
        if (_near > moment && _near % press == 0) Finger(1).Tap(At("UIControll/Action"));
        Frames(1);
    }
    // Answers the health that he lost, and adds the time.
    float Fight(const std::string& uid, int count, double& seconds) {
        constexpr double longest = 120;
        auto& difficulty = Get<creatures::AdaptiveDifficultyManager>();
        // Takes off the whole present value, so that a fight doesn't get harder or easier through
        // the ones before it.
        difficulty.ChangeValue(creatures::AdaptiveDifficultyTypes::KillMeleeBotWithMelee, -difficulty.Get());
        Prepare();
        player.SetPosition(start);
        const bool isMonster = uid == "Monster", isSnake = uid == "Snake";
        // References that can be tested, since an enemy's object may be gone before the loop looks
        // at it again.
        std::vector<engine::Ref<engine::SceneObject>> enemies;
        for (int i = 0; i < count; ++i)
            enemies.emplace_back(Meet(uid, start + Vector3{1.5f * static_cast<float>(i), 8, isSnake ? 5.f : 12.f}));
        // How far above the enemy's origin he aims. "olf" fits both "Wolf" and "GrayWolf", and the
        // last value is for people.
        const float middle = isSnake ? 0.4f : isMonster ? 0.3f : uid.ends_with("olf") ? 0.6f : 1.1f;
        float lost = 0;
        // "seconds" runs on through all fights, so the limit is reckoned from its value at the
        // start: a fight entered at 50 ends by 170. Each step is one frame, as Act runs exactly
        // one.
        for (const double end = seconds + longest; seconds < end; seconds += 1. / Rate) {
            // The dead are dropped before the nearest is chosen, and the check below makes sure
            // that there is one to choose.
            std::erase_if(enemies, [](const auto& each) {
                return !each || each->template Get<creatures::IEnemyHealth>()->Health() <= 0;
            });
            if (enemies.empty()) break;
            const auto away = [&](const auto& each) {
                return Distance(each->GetTransform().Position(), player.Position());
            };
            const auto& nearest = *std::ranges::min_element(enemies, {}, away);
            Act(nearest->GetTransform().Position() + Vector3{0, middle, 0}, tier.Reach + (isMonster ? 0.6f : 0));
            // Healing him in every frame keeps him in the fight, and the sum is all that he lost,
            // which may be more than his whole health.
            lost += Heal();
        }
        // After the time limit some may still live, and they would join the next fight.
        if (isMonster) Get<creatures::MonsterManager>().RemoveMonster(0);
        for (const auto& each : enemies)
            if (each) each->Destroy();
        Seconds(1);
        return lost;
    }

    const Tier& tier;
    actions::Movement& player = *GetWorld().Find<actions::Movement>();
    player::IHealth& health = Get<player::IHealth>();
    Vector3 start;

private:
    int _near = 0, _far = 0;
};

void Fights(benchmark::State& state, const char* uid, int tier, int count) {
    constexpr int fights = 5;
    for (auto _ : state) {
        Fighter game(Tiers[tier - 1]);
        double seconds = 0;
        float lost = 0;
        for (int i = 0; i < fights; ++i) lost += game.Fight(uid, count, seconds);
        // The mean of the fights: 150 lost in five with a maximum of 100 is 30 percent. Above 100,
        // he would have died without the healing.
        state.counters["percent"] = 100 * lost / game.health.GetMax() / fights;
        state.counters["seconds"] = seconds / fights;
    }
}
// After the name come the creature, the player's tier from 1 to 4, and how many he meets at once.
#define FIGHT(name, ...) BENCHMARK_CAPTURE(Fights, name, __VA_ARGS__)->Iterations(1)->Unit(benchmark::kSecond)
FIGHT(Burrower1, "Monster", 1, 1);
FIGHT(Burrower2, "Monster", 2, 1);
FIGHT(Burrower3, "Monster", 3, 1);
FIGHT(Burrower4, "Monster", 4, 1);
FIGHT(Viper, "Snake", 1, 1);
FIGHT(Wolf, "Wolf", 2, 1);
FIGHT(TwoWolves, "Wolf", 2, 2);
FIGHT(Club, "Bandit1", 2, 1);
FIGHT(ThreeClubs, "Bandit1", 2, 3);
FIGHT(GreyWolf, "GrayWolf", 3, 1);
FIGHT(ThreeGreyWolves, "GrayWolf", 3, 3);
FIGHT(Hatchet, "Bandit2", 3, 1);
FIGHT(TwoHatchets, "Bandit2", 3, 2);
FIGHT(Gunman, "Bandit3", 3, 1);
FIGHT(Rifleman, "Bandit4", 4, 1);
FIGHT(ThreeRiflemen, "Bandit4", 4, 3);

}  // namespace
