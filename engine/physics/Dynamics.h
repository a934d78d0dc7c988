#pragma once
// What falls and rolls, by Bullet. A space with loose bodies has a world of its own, so that what lies on a flying raft
// and belongs to it lies still. Only the solids around loose bodies are shown to Bullet, as things that move as they
// are moved.

#include "engine/physics/Spaces.h"

#include <map>
#include <memory>
#include <vector>

namespace engine {
class Body;
class Joint;
}  // namespace engine

namespace engine::solids {

class Dynamics {
public:
    explicit Dynamics(Spaces& spaces);
    ~Dynamics();

    void Join(Body& body) { _bodies.push_back(&body); }
    void Leave(Body& body);
    void Join(Joint& joint) { _joints.push_back(&joint); }
    void Leave(Joint& joint);

    void Step(float seconds);
    void Carry();  // when all has moved: what lies on something that flies, and isn't its child, comes along

private:
    struct Yard;
    struct Loose;
    struct Shown;
    struct Hinge;
    void Forget(const Body& body);
    void ForgetGoneSpaces();
    const Space& HomeOf(const Body& body);
    Loose& Prepare(Body& body);
    void Board(const Body& body, const Loose& loose, const Entry& entry, const Pose& space);
    void Gather(const Body& body, const Node& node, std::vector<Form>& parts);
    void Push(Body& body, Loose& loose, float seconds);
    void Hang(Joint& joint);
    void ShowAround(const Body& body, Loose& loose, float seconds);
    void Brake(Loose& loose, const Entry& entry, const Pose& space, float seconds);
    bool Show(Yard& yard, Entry& entry, const Pose& now, const Pose& before, float seconds);
    void WriteBack();

    Spaces& _spaces;
    std::vector<Body*> _bodies, _falling;  // these are loose now, parents first
    std::vector<Joint*> _joints;
    unsigned _step = 0;
    std::map<const Space*, std::unique_ptr<Yard>> _yards;
    std::map<const Body*, std::unique_ptr<Loose>> _loose;
    std::map<const Joint*, std::unique_ptr<Hinge>> _hinges;
    struct Ride {
        const Space* On;
        unsigned Touched;  // the last step
        Vector3 Speed;     // that it had then
    };
    std::map<const Body*, Ride> _rides;  // whole ragdolls at a time
};

}  // namespace engine::solids
