#pragma once
// Lives an animal's life on the PathSeeker and PathAgent of its object: it rests and wanders around its home, attacks
// or flees whom it notices, and dies. The game tells it whom it may see, and hears its strikes.

#include "engine/core/Random.h"
#include "engine/core/Signal.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {

class Animator;
class PathAgent;

class Wanderer final : public Component {
public:
    MEMBER_ENUM(Does, Idle, Wander, Chase, Evade, Attack, Dead)

    struct Other {
        Vector3 At;
        Ref<Trackable> Who;
    };
    void SetOthers(std::vector<Other> others) { _others = std::move(others); }  // as often as they move

    Does State() const { return _state; }
    float Health() const { return _health; }
    void SetHealth(float health);  // it is whole with so much
    bool Damage(float amount);     // whether this blow killed it

    Signal<const Ref<Trackable>&, float> Struck;  // whom, and with what power

    float Awareness = 12, Territory = 25;  // metres
    float WalkSpeed = 1, RunSpeed = 4;
    float IdleFrom = 3, IdleTo = 9;  // seconds
    float Stamina = 10;              // seconds of running; it comes back at rest
    float Boldness = 0.5f;           // the share of its health that it risks in a fight; without any it flees
    float Reach = 1.6f, Power = 10;
    float Pause = 1.5f;  // seconds between strikes
    // What its animator is told: a bool while the state lasts, for an attack a trigger at each strike.
    std::string Idle, Wander = "Walk", Chase = "Run", Evade = "Run", Attack = "Attack", Dead = "Dead";

    // All of these, and "Health".
    void Describe(Fields& fields);

private:
    void Awake() override;
    void Start() override;
    void Update() override;

    const Other* Nearest() const;
    bool Fights() const;
    void Enter(Does state);
    const std::string& Shown(Does state) const;
    void GoTo(Vector3 goal, float speed);
    void OnPath(const Path& path);
    bool Follow();  // false at the way's end
    void Stop();

    std::vector<Other> _others;
    Does _state = Does::Idle;
    float _health = 100, _whole = 100, _breath = 0, _left = 0, _sinceStrike = 1e3f, _sinceSearch = 1e3f;
    Vector3 _home;
    std::vector<Vector3> _way;
    std::size_t _next = 0;
    Ref<PathSeeker> _seeker;
    Ref<PathAgent> _agent;
    Ref<Animator> _animator;
    Random _random{1};
};

}  // namespace engine
