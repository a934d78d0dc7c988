#pragma once
// What Physics keeps, for the engine's own bodies and characters.

#include "engine/physics/Dynamics.h"
#include "engine/physics/Encounters.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Spaces.h"

namespace engine {

struct Physics::State {
    solids::Spaces Spaces;
    solids::Dynamics Dynamics{Spaces};
    solids::Encounters Encounters{Spaces};

    // Shows each collider that a probe may meet on its way, with both turned into the collider's space. `share` of the
    // way still counts.
    template <class Probe, class Visit>
    void Each(const Probe& probe, const solids::Way& way, const Search& search, float& share, const Visit& visit) {
        for (solids::Space* space : Spaces.Now()) {
            const Probe here = space->Root ? In(probe, space->At) : probe;
            const solids::Way there{space->Root ? space->At.Rotation.Inverse() * way.Direction : way.Direction,
                                    way.Length};
            space->Tree.Each(BeamOf(Around(here), there, share), [&](const solids::BoundsTree::Leaf& leaf) {
                solids::Entry& entry = *static_cast<solids::Entry*>(leaf.data);
                if (Counts(entry, search)) visit(entry, here, there);
            });
        }
    }
    static bool Counts(const solids::Entry& entry, const Search& search);
};

// Marked for destruction, or below something that is.
bool Gone(const Component& component);
// In order of creation: objects first, then the components on each.
bool Earlier(const Component& a, const Component& b);

}  // namespace engine
