#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/activities/AudioActivity.h"
#include "game/actions/weapons/Aiming.h"

namespace ads {
class AnalyticsRaft;
}
namespace enemies {
struct HitIndependentEnemyPart;
}
namespace engine {
class Later;
}
namespace items {
class Items;
class PlayerBackpacksManager;
struct IPlayerParameters;
}  // namespace items
namespace ui {
struct AlertsShow;
}
namespace world {
class EnvironmentMobileHitManager;
}

namespace actions {

class ArmsDrawer;
class DamageManager;
class FxSpawner;
class HelperRaycast;
class PickUtil;
class WeaponModels;
struct IToolUseService;
struct NoiseHappened;
struct WeaponModel;

struct WeaponNeeds {
    using FromContainer = void;
    world::EnvironmentMobileHitManager& _environment;
    NoiseHappened& _noiseHappened;
    FxSpawner& _fx;
    WeaponModels& _weaponModels;
    DamageManager& _damageManager;
    const HelperRaycast& _crosshair;
    PickUtil& _pickUtil;
    ArmsDrawer& _arms;
    IToolUseService& _toolUseService;
    items::IPlayerParameters& _playerParameters;
    enemies::HitIndependentEnemyPart& _hitPart;
    creatures::AdaptiveDifficultySignal& _adaptiveDifficulty;
    ads::AnalyticsRaft& _analytics;
    items::PlayerBackpacksManager& _backpacks;
    items::Items& _items;
    ui::AlertsShow& _alertsShow;
    const ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Physics& _physics;
    engine::Later& _later;
    engine::Random& _random;
};

// Strikes with what lies in a belt cell: a spear, a knife, and whatever else has no activity of its own. The next
// strike waits until the time for this one is over.
class Weapon : public engine::Extends<AActivity>, protected WeaponNeeds {
public:
    explicit Weapon(WeaponNeeds needs);
    items::ThingUse Type() const override;
    bool Act(items::Cell* cell) override;
    void Disable() override { _isDisabled = true; }  // what is under way won't land

protected:
    // What a strike can do. An arrow takes it along: something else may be in the hand when it lands.
    struct Blow {
        float Range = 0, MinDamage = 0, MaxDamage = 0;
        int CritChance = 0, CritDamage = 0;  // percent
        bool FromAfar = false;
    };
    struct Aimed {
        engine::SceneObject* Enemy = nullptr;
        bool IsHead = false;
    };

    virtual bool Hit(const items::Item& item);                   // begins a strike, unless he can't yet
    virtual void HitEnemy() { HitEnemy(false); }                 // it lands
    virtual void OnRoutineEndFallback() { Land(); }              // the hands' use is over, or was broken off
    bool Start(const items::Item& item, float attackTimes = 1);  // false: not now, or not with that
    void Swing(const items::Item& item);                         // moves the hands; then the strike lands
    void Land();                                                 // each strike only once
    void BreakOff();                                             // the strike never lands

    void HitEnemy(bool isWorn);  // the tool has had its wear for this already
    Blow GetBlow() const;
    Aimed CheckEnemyHit(const Blow& blow);
    float GetDamage(const Blow& blow, bool isHeadShot);
    bool DoDamage(engine::SceneObject& target, float damage);
    void UseItem();  // it wears
    bool Cut();      // what the tool in his hand works on
    void TellWhatLacks();
    void Miss() { _misses.Count(_adaptiveDifficulty); }

    AudioActivity _audioActivity;
    engine::Ref<items::Cell> _currentCell;  // none for bare hands
    const items::Item* _item = nullptr;     // with which the last strike began
    const WeaponModel* _weaponModel = nullptr;
    float _timeForAttack = 0;  // seconds
    bool _isStriking = false;  // a strike has begun, and is still to land

private:
    void EndAttack();
    void ShowWear();
    engine::Handle _lock;
    bool _isDisabled = false;
    Misses _misses;
};

// Cuts what stands in reach, and strikes.
class Axe final : public Weapon {
public:
    using Weapon::Weapon;
    items::ThingUse Type() const override;

private:
    void HitEnemy() override;
};
class PickAxe final : public Weapon {
public:
    using Weapon::Weapon;
    items::ThingUse Type() const override;

private:
    void HitEnemy() override;
};

// Strikes with the player's fists.
class EmptyHandWeapon final : public engine::Extends<Weapon, IActivityIfEmpty> {
public:
    using Extends::Extends;
    items::ThingUse Type() const override;
    bool Act(items::Cell* cell) override;

private:
    void HitEnemy() override;
    void OnRoutineEndFallback() override {}  // his fists are no tool, whose use could end
};

}  // namespace actions
