#pragma once
// Who overlaps whom, found anew at each step, and what their components hear of it.

#include "engine/physics/Physics.h"
#include "engine/physics/Spaces.h"

#include <unordered_map>
#include <vector>

namespace engine::solids {

class Encounters {
public:
    explicit Encounters(Spaces& spaces) : _spaces(spaces) {}

    // Bodies, agents and characters: each pair has one of theirs.
    void Join(Component& mover);
    void Leave(Component& mover);

    void BeginFrame();  // what is swept and new sets out from here
    void Step();

private:
    struct Pair {
        Ref<Collider> One, Other;
        unsigned OneSerial, OtherSerial;
        bool Trigger;
        unsigned Seen = 0;  // the last step that found it
    };
    enum class Change { Begins, Lasts, Ends };
    struct Report {
        Pair* Of;
        Change What;
        float Distance;  // on the way of a swept body
        Vector3 Point;
    };

    void TellBelow(const Component& mover);
    void Look(Entry& mover);
    bool Listens(Entry& entry) const;
    void Meet(Entry& mover, bool heard, Entry& other, const Pose& relative, const Way& way);
    void Tell(const Report& report) const;

    Spaces& _spaces;
    std::vector<Component*> _movers;
    std::unordered_map<std::uint64_t, Pair> _pairs;
    std::vector<Report> _reports;
    unsigned _step = 0;
};

}  // namespace engine::solids
