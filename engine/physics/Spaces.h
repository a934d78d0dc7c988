#pragma once
// Where all colliders are at this moment. What moves with many colliders, like the raft, becomes a Space of its own:
// its colliders keep their places in it, and moving it costs nothing until somebody asks; then the question is turned
// into its frame. All else lies in the first Space, the still world.

#include "engine/physics/Forms.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {
class Body;
class Collider;
}  // namespace engine

namespace engine::solids {

class Spaces;
struct Node;
struct Space;

// Colliders of the same body, or of the same character or agent, never meet.
struct Owners {
    engine::Body* Body = nullptr;
    const SceneObject* Person = nullptr;
    unsigned Known = 0;
};

// A collider that is switched on.
struct Entry {
    Collider& Of;
    Node& At;
    Space* In = nullptr;
    BoundsTree::Leaf* Leaf = nullptr;  // none while it is scaled away
    solids::Form Form{};
    unsigned Serial = 0;   // another one each time it is switched on
    unsigned Version = 0;  // grows with each new form
    bool Stale = false;
    bool News = false, Told = false;  // for TakeNews
    bool Walks = false;               // it is a Character

    // For contacts.
    Owners OwnedBy{};
    unsigned Looked = 0;           // the last step that looked around it
    Vector3 Was{}, WasOut{};       // where it was then, in its space and in the world
    const Space* WasIn = nullptr;  // none before it was seen first
};

struct Space {
    Node* Root = nullptr;  // none for the still world
    Pose At, Before;       // now, and when bodies moved last
    Vector3 Speed;         // metres a second, over some steps: frames and steps don't keep time
    Matrix Stretch;        // the root's own scale
    unsigned Version = 0;
    BoundsTree Tree;
};

// A transform with colliders on it or below.
struct Node final : Transform::Follower {
    Node(Spaces& all, Transform& of) : All(all), Object(of.Object()) { of.SetFollower(this); }
    ~Node() { Of().SetFollower(nullptr); }
    Transform& Of() const { return Object.GetTransform(); }  // another once the object joins the interface
    void OnPlaced() override;

    Spaces& All;
    SceneObject& Object;
    Node* Above = nullptr;
    std::vector<Node*> Below;
    std::vector<Entry*> Entries;
    int Count = 0;  // of entries on it and below
    std::unique_ptr<Space> Own;
    int Moves = 0;
    bool Placed = false;
    unsigned Walk = 0;   // the last time that its entries were placed
    unsigned Moved = 0;  // or it was
};

// The entries on a node and below.
template <class Visit>
void EachBelow(const Node& node, const Visit& visit) {
    for (Entry* entry : node.Entries) visit(*entry);
    for (const Node* below : node.Below) EachBelow(*below, visit);
}

class Spaces {
public:
    Spaces() { _spaces.push_back(&_world); }

    Entry& Add(Collider& collider);
    void Remove(Entry& entry);
    void Reshape(Entry& entry);

    // The still world first, and every collider where it is at this moment.
    const std::vector<Space*>& Now();
    const std::vector<Space*>& All() const { return _spaces; }  // as they were when last asked

    Node* Find(const Transform& transform) const;  // none without colliders below
    Space& SpaceOf(const Transform* transform);
    // Makes a space of the nearest of these that moved since Rest was called.
    Space& SpaceThatMoved(const Transform* transform);
    void Rest();

    // From a transform's own frame to that of its space: exact, however far out that flies.
    static Matrix FrameOf(const Transform& transform, const Space& space);

    // For who follows all that stands still. Shows each collider with a new form since the last time, and the serials
    // of those that are gone.
    template <class Changed, class Gone>
    void TakeNews(const Changed& changed, const Gone& gone) {
        Now();
        for (Entry* entry : _news) entry->News = false, entry->Told = true, changed(*entry);
        for (unsigned serial : _removed) gone(serial);
        _news.clear();
        _removed.clear();
    }
    void Tell(Entry& entry) {
        if (!std::exchange(entry.News, true)) _news.push_back(&entry);
    }

    void TellBelow(const Node& node) {
        EachBelow(node, [this](Entry& entry) { Tell(entry); });
    }

    const Owners& OwnersOf(Entry& entry) const;
    unsigned Changes = 1;  // grows when something hangs elsewhere, and when a body comes or goes

private:
    friend struct Node;
    Node& NodeOf(Transform& transform);
    void Hang(Node& node, Node* above);
    void Unhang(Node& node);
    void Loosen(Node& node);
    void Prune(Node* node);
    void Place(Node& node, Space& space, const Matrix& frame);
    void Derive(Entry& entry, Space& space, const Matrix& frame);
    void Follow(Space& space);
    void MakeSpace(Node& node);

    Space _world;
    std::vector<Space*> _spaces;
    std::unordered_map<const SceneObject*, std::unique_ptr<Node>> _nodes;
    std::vector<Node*> _placed;
    std::vector<Entry*> _stale, _news;
    std::vector<unsigned> _removed;
    unsigned _walk = 0, _rested = 0, _serial = 0;
};

}  // namespace engine::solids
