#include "tests/play/Fighter.h"

#include "engine/core/Text.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/table/Items.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"

#include <algorithm>
#include <cmath>

using engine::Vector2, engine::Vector3;

static constexpr int patience = 6;  // frames

Fighter::Fighter(RaftPlay& game, const Kit& kit, std::uint64_t seed) : _game(game), _random(seed), _kit(kit) {
    Prepare(kit);
    _game.Get<app::DamageWithPosition>().Listen(
        this, [this](const std::string&, int, Vector3 from) { _from = from, _hitAt = Now(); });
}
void Fighter::Prepare(const Kit& kit) {
    _game.StrikeWhenPressed();
    _game.Get<app::PlayerManager>().GetPlayerJson()->Level = kit.Level - 1;  // as it is kept
    auto& things = _game.Get<items::PlayerBackpacksManager>();
    const auto put = [&](items::IStorage& storage, int cell, const std::string& item) {
        storage.At(cell).Reset();
        storage.At(cell).Put(*_game.Get<items::Items>().Get(item), 1);
        storage.Fire();
    };
    if (!kit.Clothes.empty())
        for (int cell = 0; const char* piece : {"Hat", "Shirt", "Pants", "Boots"})
            put(things.GetEquipmentStorage(), cell++, kit.Clothes + piece);
    for (int cell = 0; const std::string& weapon : kit.Weapons) put(things.GetBeltStorage(), cell++, weapon);
    for (const auto& [item, count] : kit.Medicine) _game.Give(item, count);
    auto& health = _game.Get<player::IHealth>();
    health.RefreshMax();
    health.Change(1000, "test");
    _game.Seconds(1);
    _whole = _health = health.GetCurrent();
}

double Fighter::Now() { return _game.GetWorld().GetClock().Game(); }
bool Fighter::IsDead() { return _game.Get<player::IHealth>().GetCurrent() < 1; }

bool Fighter::Until(const std::function<bool()>& over, double seconds) {
    const double end = Now() + seconds;
    while (!over() && !IsDead() && Now() < end) {
        Act();
        _game.Frames(1);
        Feel();
    }
    Walk({});
    if (std::exchange(_looks, false)) _game.Finger(1).Up();
    return over() && !IsDead();
}

void Fighter::Feel() {
    const float now = _game.Get<player::IHealth>().GetCurrent();
    if (now < _health) {
        _lost += _health - now;
        _blows.emplace_back(Now(), _health - now);
    }
    _health = now;
    std::erase_if(_blows, [this](const auto& blow) { return blow.first < Now() - 2; });
    float sum = 0;
    for (const auto& [when, much] : _blows) sum += much;
    _worst = std::max(_worst, sum);
}

// As in his backpack: while that is open, fights rest.
void Fighter::Heal() {
    for (const auto& [item, count] : _kit.Medicine) {
        auto things = _game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags();
        items::Cell* cell = things.GetFirstCellWithItem(item);
        if (!cell) continue;
        _game.Get<items::Consumator>().Consume(*cell);
        ++_healed;
        _busyUntil = Now() + 0.6;
        _health = _game.Get<player::IHealth>().GetCurrent();
        return;
    }
}

// --- Whom he knows of ---

Vector3 Fighter::Middle(const engine::SceneObject& foe) const {
    const engine::SceneObject* chest = foe.Child("Chest");
    return chest ? chest->GetTransform().Position() : foe.GetBelow<engine::Collider>()->Bounds().Center;
}
bool Fighter::Sees(const engine::SceneObject& foe) {
    constexpr float widest = 42;
    static const engine::Layers hiding =
        engine::Layers::All() - engine::Layers{"Player", "Enemy", "ForEnemy", "ColliderBarier"};
    const Vector3 eyes = _game.Player().CameraPosition(), way = Middle(foe) - eyes;
    const Vector3 ahead = _game.Player().CameraForward();
    return Angle(Vector3{ahead.x, 0, ahead.z}, {way.x, 0, way.z}) <= widest &&
           !_game.GetWorld().Get<engine::Physics>().Ray({eyes, way.Normalized()},
                                                        {.Length = way.Length(), .Mask = hiding, .Triggers = false});
}
std::vector<engine::SceneObject*> Fighter::Foes() {
    std::vector<engine::SceneObject*> all;
    for (const auto* each : _game.Get<enemies::IndependentEnemyCollector>().GetEnemies())
        if (!each->IsDead() && each->GetUid() != "IslandTrainingBot") all.push_back(each->SceneObject());
    if (const auto* burrower = _game.Get<creatures::EnemyFabric>().GetEnemy("Monster"))
        all.push_back(burrower->GetObject());
    return all;
}
float Fighter::Away(const engine::SceneObject& foe) {
    return Distance(foe.GetTransform().Position(), _game.Player().Position());
}
// The nearest of those whom he sees, or saw a moment ago.
engine::SceneObject* Fighter::Choose() {
    constexpr double remembers = 2;
    engine::SceneObject* best = nullptr;
    float least = 1000;
    for (engine::SceneObject* each : Foes()) {
        if (Sees(*each)) _seen[each->Id()] = Now();
        const auto seen = _seen.find(each->Id());
        if (seen == _seen.end() || seen->second < Now() - remembers) continue;
        const float away = Away(*each) * (each == _foe.Get() ? 0.5f : 1);  // he doesn't waver
        if (away < least) best = each, least = away;
    }
    return best;
}

// --- What he does ---

void Fighter::Act() {
    if (_game.Get<creatures::FightPause>().Rests()) return CloseWindow();
    if (IsHurt() && Now() > _busyUntil) Heal();
    engine::SceneObject* foe = Choose();
    const bool isStruck = Now() - _hitAt < 1.5;  // by somebody nearer than whom he sees: he turns round
    if (isStruck && (!foe || Away(*foe) > Distance(_from, _game.Player().Position()) + 1))
        return Walk({}), void(AimAt(_from + Vector3::Up()));
    if (foe) {
        if (_foe.Get() != foe) _foe = foe, _since = Now(), _miss = {};
        return Fight(*foe);
    }
    _foe = nullptr;
    const auto foes = Foes();  // the quest's arrow leads him to the next
    if (foes.empty()) return Walk({});
    Find((*std::ranges::min_element(foes, {}, [this](auto* each) { return Away(*each); }))->GetTransform().Position());
}

const items::Cell& Fighter::Hand() { return _game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0); }
bool Fighter::IsRanged() { return Hand().Thing && Hand().Thing->Kind == items::ThingClass::LongrangedWeapon; }
float Fighter::Reach() {
    const items::Cell& hand = Hand();
    return hand.Contains("Bow") ? 18.f : hand.Contains("Pistol") ? 24.f : hand.Contains("Rifle") ? 50.f : 2.5f;
}

void Fighter::Fight(const engine::SceneObject& foe) {
    const Vector3 middle = Middle(foe), own = _game.Player().Position();
    const float away = Distance(middle.xz(), own.xz());
    constexpr double reacts = 0.3;
    if (Now() > _nextSide)
        _side = static_cast<float>(_random.IntUpTo(-1, 1)), _nextSide = Now() + _random.Float(0.7f, 1.8f);

    const bool isRanged = IsRanged();
    // A bow is for those who are far off.
    const bool isUnfit = Hand().Contains(_kit.Weapons[0]) ? away < 4.5f : away > 9;
    if (isUnfit && _kit.Weapons.size() > 1 && Now() > _busyUntil) Press("QuickAction"), _busyUntil = Now() + 1;

    if (isRanged && away > Reach()) return Find(middle);
    const bool isAimed = AimAt(middle + _miss);
    if (Now() - _since < reacts) return Walk({});
    const float back = IsHurt() && away < 4 ? -0.9f : isRanged && away < 7 ? -0.6f : away < 1.3f ? -0.5f : 0;
    Walk({_side * (isRanged ? 0.8f : 0.35f), back != 0 || isRanged ? back : away > Reach() * 0.8f ? 0.85f : 0});

    if (!isAimed || away > Reach() || Now() < _nextPress || (isRanged && !Sees(foe))) return;
    if (engine::Contains(_game.Get<actions::ActivityController>().GetActiveIcons()[0], "reload")) return;
    Press("Action");
    _nextPress = Now() + _random.Float(0.15f, 0.3f);
    const float error = isRanged ? 0.14f + 0.02f * away : 0.17f;
    _miss = {_random.Float(-error, error), _random.Float(-error, error), _random.Float(-error, error)};
}

void Fighter::Find(Vector3 place) {
    const Vector3 own = _game.Player().Position();
    if (Now() > _nextWay + 0.5) _way.clear();  // it began elsewhere
    if (Now() > _nextWay) {
        _nextWay = Now() + 1;
        _side = Distance(own, _lastPlace) < 0.3f ? _random.Float(-1, 1) : 0;  // against a wall
        _lastPlace = own;
        _game.Player().Seeker().Request(own, place, {this, [this](const engine::Path& path) { _way = path.Points; }});
    }
    while (!_way.empty() && Distance(_way.front().xz(), own.xz()) < 1.2f) _way.erase(_way.begin());
    Vector3 next = _way.empty() ? place : _way.front();
    next.y = _game.Player().CameraPosition().y;
    AimAt(next);
    const Vector3 ahead = _game.Player().CameraForward();
    const bool isBefore = Angle(Vector3{ahead.x, 0, ahead.z}, {next.x - own.x, 0, next.z - own.z}) < 40;
    Walk({_side, _side != 0 ? -0.5f : isBefore ? 0.85f : 0}, true);
}

// --- His fingers ---

void Fighter::CloseWindow() {  // words, a prize, a page of the diary
    Walk({});
    if (std::exchange(_looks, false)) _game.Finger(1).Up();
    _game.PressBack(), _game.Seconds(0.5);
}

void Fighter::Press(const char* button) {
    _game.Finger(2).Tap(_game.At(std::string("UIControll/") + button));
    _still = patience;  // the thumb is on that button now
}
// The controls let go of him while they change hands, or the game turns his view.
void Fighter::Grip(Vector3 ahead, bool isOff) {
    _still = isOff && Angle(ahead, _lastAhead) < 0.05f ? _still + 1 : 0;
    _lastAhead = ahead;
    if (_still < patience) return;
    _still = 0;
    if (std::exchange(_looks, false)) _game.Finger(1).Up();
    Walk({});
}

bool Fighter::AimAt(Vector3 point) {
    constexpr float degreesOfPixel = 0.14f, fastest = 360;  // degrees a second
    const Vector3 way = point - _game.Player().CameraPosition(), ahead = _game.Player().CameraForward();
    const auto yaw = [](Vector3 to) { return std::atan2(to.x, to.z) * engine::ToDegrees; };
    const auto pitch = [](Vector3 to) { return std::atan2(to.y, std::hypot(to.x, to.z)) * engine::ToDegrees; };
    const Vector2 off{std::remainder(yaw(way) - yaw(ahead), 360.f), pitch(way) - pitch(ahead)};
    Grip(ahead, off.Length() > 2);
    engine::Finger finger = _game.Finger(1);
    if (!std::exchange(_looks, true)) finger.Down(Vector2{900, 480});
    const float most = fastest * _game.GetWorld().GetClock().Delta();
    finger.MoveBy((off.Length() > most ? off.Normalized() * most : off * 0.6f) / degreesOfPixel);
    constexpr float half = 0.22f;  // of a body
    return off.Length() < std::atan2(half, way.Length()) * engine::ToDegrees;
}
void Fighter::Walk(Vector2 way, bool isPath) {
    constexpr Vector2 thumb{200, 200};
    constexpr float radius = 74;  // short of the sprint
    engine::Finger finger = _game.Finger(0);
    if (way.Length() > 1) way = way.Normalized();
    if (way != Vector2{} && !isPath) {  // nobody fights his way down a gorge
        const Vector3 ahead = _game.Player().CameraForward(), level = Vector3{ahead.x, 0, ahead.z}.Normalized();
        const Vector3 step = (level * way.y + Vector3{level.z, 0, -level.x} * way.x).Normalized() * 1.2f;
        const auto ground = _game.GetWorld().Get<engine::Physics>().Ray(
            {_game.Player().Position() + step, -Vector3::Up()}, {.Length = 3, .Triggers = false});
        constexpr float deep = 1.6f;  // below his middle
        if (!ground || _game.Player().Position().y - ground.Point.y > deep) way = {};
    }
    if (way == Vector2{}) {
        if (std::exchange(_walks, false)) finger.Up();
        return;
    }
    if (!std::exchange(_walks, true)) finger.Down(thumb);
    finger.Move(thumb + way * radius);
}
