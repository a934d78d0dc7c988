#pragma once
// Where all colliders are at this moment. What moves with many colliders, like the raft, becomes a Space of its own: its
// colliders keep their places in it, and moving it costs nothing until somebody asks; then the question is turned into its
// frame. All else lies in the first Space, the still world.

#include "engine/physics/Forms.h"
#include "engine/scene/Transform.h"

#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {
class Body;
class Character;
}  // namespace engine

namespace engine::solids {

struct Node;
struct Space;

// A collider that is switched on.
struct Entry {
    Collider& Of;
    Node* At;
    Space* In = nullptr;
    BoundsTree::Leaf* Leaf = nullptr;  // none while it is scaled away
    solids::Form Form{};
    unsigned Serial = 0;  // another one each time it is switched on
};

struct Space {
    Node* Root = nullptr;  // none for the world
    Pose At;
    BoundsTree Tree;

    Vector3 Up = Vector3::Up();  // the world's, in this frame
    Matrix Stretch;              // the root's own scale
    unsigned Version = 0;
};

// A transform with colliders on it or below.
struct Node final : Transform::Follower {
    Node(class Spaces& spaces, Transform& of) : All(spaces), Of(of) { Of.SetFollower(this); }
    ~Node() { Of.SetFollower(nullptr); }
    void OnPlaced() override;

    class Spaces& All;
    Transform& Of;
    Node* Above = nullptr;
    std::vector<Node*> Below;
    std::vector<Entry*> Entries;
    int Count = 0;  // of entries on it and below
    std::unique_ptr<Space> Own;
    bool Placed = false;
    int Moves = 0;
    unsigned Walk = 0;
};

class Spaces {
public:
    Spaces();
    ~Spaces();

    Entry& Add(Collider& collider);
    void Remove(Entry& entry);
    void Reshape(Entry& entry);

    // All of them, every collider where it is now.
    const std::vector<Space*>& Now();

    Node* Find(const Transform& transform) const;
    // A node's frame in the space that its entries lie in; exact however far out that flies.
    Matrix FrameOf(const Node& node) const;
    Matrix FrameOf(const Transform& transform, const Space& space) const;
    Space& SpaceOf(const Node& node) const;

    unsigned Hangings = 0;  // grows when something hangs elsewhere

private:
    friend struct Node;
    Node& NodeOf(Transform& transform);
    void Hang(Node& node, Node* above);
    void Unhang(Node& node);
    void Prune(Node* node);
    void Place(Node& node, Space& space, const Matrix& frame);
    void Derive(Entry& entry, Space& space, const Matrix& frame);
    void Follow(Space& space);
    bool Flies(const Node& node) const;

    std::unordered_map<const Transform*, std::unique_ptr<Node>> _nodes;
    std::vector<Node*> _placed;
    std::vector<Space*> _spaces;
    Space _world;
    unsigned _walk = 0, _serial = 0;
};

}  // namespace engine::solids
