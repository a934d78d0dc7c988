#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace loot {

struct NodeKind {
    std::string Node;  // a template
    int Count = 10;
    int Clump = 1;            // so many stand together
    engine::Vector2 Between;  // metres from the middle; unset: the field's own
    FIELDS(Node, Count, Clump, Between)
};

// Strews what can be gathered over the ground of a place: the same with each visit, clear of what stands there. What is
// spent is remembered by its spot, so whatever a scene brings along must have the same size at each load.
class NodeField final : public engine::Component {
public:
    FIELDS(Seed, Between, Kinds)

private:
    void Awake() override;
    int Seed = 1;
    engine::Vector2 Between{8, 60};
    std::vector<NodeKind> Kinds;
};

}  // namespace loot
