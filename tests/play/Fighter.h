#pragma once
// Fights by fingers as an ordinary player does: he knows only whom he sees, needs a moment for whatever is new, misses,
// steps aside and back, changes to what serves at arm's length, and bandages himself when he must.

#include "engine/core/Random.h"
#include "tests/support/Story.h"

#include <map>

namespace items {
struct Cell;
}

class Fighter : public engine::Trackable {
public:
    // What he comes with. The first weapon is in his hand, the second one in the quick slot.
    struct Kit {
        int Level = 1;
        std::string Clothes;  // "Hide"
        std::vector<std::string> Weapons;
        std::vector<std::pair<std::string, int>> Medicine;
    };
    Fighter(RaftPlay& game, const Kit& kit, std::uint64_t seed);

    // Plays until then; false when he dies, or it takes longer.
    bool Until(const std::function<bool()>& over, double seconds = 240);

    float Whole() const { return _whole; }  // his health
    float Lost() const { return _lost; }
    float Worst() const { return _worst; }  // lost within two seconds
    int Healed() const { return _healed; }  // how often
    bool IsDead();

private:
    void Prepare(const Kit& kit);
    void Feel();
    void Heal();
    void Act();
    std::vector<engine::SceneObject*> Foes();
    engine::SceneObject* Choose();
    float Away(const engine::SceneObject& foe);
    bool Sees(const engine::SceneObject& foe);
    engine::Vector3 Middle(const engine::SceneObject& foe) const;
    void Fight(const engine::SceneObject& foe);
    void Find(engine::Vector3 place);
    bool AimAt(engine::Vector3 point);
    void Walk(engine::Vector2 way, bool isPath = false);  // to the right and ahead, at most 1
    void CloseWindow();
    void Press(const char* button);
    void Grip(engine::Vector3 ahead, bool isOff);
    const items::Cell& Hand();
    float Reach();
    bool IsRanged();
    bool IsHurt() const { return _health < 0.45f * _whole; }
    double Now();

    RaftPlay& _game;
    engine::Random _random;
    const Kit _kit;
    float _whole = 0, _health = 0, _lost = 0, _worst = 0;
    int _healed = 0;
    std::vector<std::pair<double, float>> _blows;  // when, how much
    engine::Vector3 _from, _miss;                  // where the last blow came from, how much he errs
    double _hitAt = -9, _since = 0, _nextPress = 0, _nextSide = 0, _nextWay = 0, _busyUntil = 0;
    float _side = 1;
    engine::Ref<engine::SceneObject> _foe;
    std::map<int, double> _seen;  // when, by object id
    std::vector<engine::Vector3> _way;
    engine::Vector3 _lastPlace, _lastAhead;
    int _still = 0;
    bool _looks = false, _walks = false;
};
