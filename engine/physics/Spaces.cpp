/*
 * Keeps a tree of nodes over the transforms that carry colliders and sorts each collider into the
 * bounds tree of the nearest space above it. Changes are only noted at first: OnPlaced queues
 * nodes that moved, Reshape queues entries whose form is out of date. Now works both queues off,
 * after the spaces have followed their roots, so whoever needs present places calls it first. A
 * node that keeps moving with enough colliders is given a space on the way, and Rest closes a step
 * by measuring how fast the spaces went.
 */
#include "engine/physics/Spaces.h"

#include "engine/navigation/PathAgent.h"
#include "engine/physics/Character.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine::solids {

namespace {

// What moves this often with this many colliders gets a Space of its own.
constexpr int ManyMoves = 3, ManyEntries = 16;

Matrix LocalFrame(const Transform& of) {
    return Matrix::Place(of.LocalPosition(), of.LocalRotation(), of.LocalScale());
}

// Leaves out column 3, the translation, which Follow has set to zero anyway. The tolerance is
// needed because turning a root rounds its stretch a little differently each time, and an exact
// comparison would place everything in the space again.
bool Alike(const Matrix& a, const Matrix& b) {
    for (int column = 0; column < 3; ++column)
        for (int row = 0; row < 3; ++row)
            if (std::abs(a.m[column][row] - b.m[column][row]) > 1e-5f) return false;
    return true;
}

}  // namespace

// --- The tree of transforms that have colliders below ---

Node* Spaces::Find(const Transform& transform) const {
    const auto found = _nodes.find(&transform.Object());
    return found == _nodes.end() ? nullptr : found->second.get();
}

// Makes the missing nodes up to the topmost transform, so that each node hangs under its direct
// parent. A new node still has a Count of 0, so hanging it changes no sums; Add counts the entry
// afterwards.
Node& Spaces::NodeOf(Transform& transform) {
    if (Node* known = Find(transform)) return *known;
    Node& node = *(_nodes[&transform.Object()] = std::make_unique<Node>(*this, transform));
    if (Transform* parent = transform.Parent()) Hang(node, &NodeOf(*parent));
    return node;
}

void Spaces::Hang(Node& node, Node* above) {
    node.Above = above;
    if (!above) return;
    above->Below.push_back(&node);
    for (; above; above = above->Above) above->Count += node.Count;
}

void Spaces::Unhang(Node& node) {
    Node* above = std::exchange(node.Above, nullptr);
    if (!above) return;
    std::erase(above->Below, &node);
    for (Node* each = above; each; each = each->Above) each->Count -= node.Count;
    Prune(above);
}

// Goes up until a node still has entries or children. The raw pointers in _spaces and _placed must
// go before _nodes.erase, which destroys the node together with its space.
void Spaces::Prune(Node* node) {
    while (node && node->Entries.empty() && node->Below.empty()) {
        Node* above = node->Above;
        if (above) std::erase(above->Below, node);
        if (node->Own) std::erase(_spaces, node->Own.get());
        if (node->Placed) std::replace(_placed.begin(), _placed.end(), node, static_cast<Node*>(nullptr));
        _nodes.erase(&node->Object);
        node = above;
    }
}

void Node::OnPlaced() {
    Transform* parent = Of().Parent();
    if (parent != (Above ? &Above->Of() : nullptr)) {
        // Loosen has to come first: it takes leaves out of the old space's tree, and Unhang may
        // prune the node that owns that space.
        All.Loosen(*this);
        All.Unhang(*this);
        All.Hang(*this, parent ? &All.NodeOf(*parent) : nullptr);
        ++All.Changes;
    }
    if (!Placed) All._placed.push_back(this);
    Placed = true;
}

// The space that it leaves may be gone before anybody asks again.
void Spaces::Loosen(Node& node) {
    for (Entry* entry : node.Entries) {
        if (entry->Leaf) entry->In->Tree.Remove(std::exchange(entry->Leaf, nullptr));
        Reshape(*entry);
    }
    for (Node* below : node.Below)
        if (!below->Own) Loosen(*below);
}

// --- Where colliders are ---

Entry& Spaces::Add(Collider& collider) {
    Node& node = NodeOf(collider.GetTransform());
    auto* entry = new Entry{collider, node};
    entry->Serial = ++_serial;
    entry->Walks = dynamic_cast<Character*>(&collider);
    node.Entries.push_back(entry);
    for (Node* each = &node; each; each = each->Above) ++each->Count;
    Reshape(*entry);
    return *entry;
}

void Spaces::Remove(Entry& entry) {
    if (entry.Leaf) entry.In->Tree.Remove(entry.Leaf);
    if (entry.News) std::erase(_news, &entry);  // it may be long until somebody asks
    // Only serials that TakeNews has shown are reported as gone; a collider that came and went in
    // between is never mentioned.
    if (entry.Told) _removed.push_back(entry.Serial);
    if (entry.Stale) std::replace(_stale.begin(), _stale.end(), &entry, static_cast<Entry*>(nullptr));
    Node& node = entry.At;
    std::erase(node.Entries, &entry);
    for (Node* each = &node; each; each = each->Above) --each->Count;
    delete &entry;
    Prune(&node);
}

// The answer is kept in the entry until Changes grows. Changes starts at 1 and Known at 0, so the
// first question always looks. The nearest object upward with a Character or PathAgent is the
// person.
const Owners& Spaces::OwnersOf(Entry& entry) const {
    Owners& owners = entry.OwnedBy;
    if (owners.Known == Changes) return owners;
    owners = {entry.Of.Body(), nullptr, Changes};
    for (const SceneObject* each = &entry.Of.Object(); each && !owners.Person; each = each->Parent())
        if (each->Get<Character>() || each->Get<PathAgent>()) owners.Person = each;
    return owners;
}

void Spaces::Reshape(Entry& entry) {
    if (!entry.Stale) _stale.push_back(&entry);
    entry.Stale = true;
}

Space& Spaces::SpaceOf(const Transform* transform) {
    for (; transform; transform = transform->Parent())
        if (const Node* node = Find(*transform); node && node->Own) return *node->Own;
    return _world;
}

Space& Spaces::SpaceThatMoved(const Transform* transform) {
    for (const Transform* each = transform; each; each = each->Parent())
        if (Node* node = Find(*each); node && !node->Own && node->Moved > _rested) {
            MakeSpace(*node);
            break;
        }
    return SpaceOf(transform);
}

void Spaces::Rest() {
    for (Space* space : _spaces) {
        const Vector3 moved = space->At.Position - space->Before.Position;
        // A jump of a metre or more between two calls doesn't count as speed. Otherwise 15% of the
        // difference is taken over each time: from rest, at a steady 10 m/s, Speed reads 1.5, then
        // 2.775.
        if (moved.Length() < 1) space->Speed += (moved / static_cast<float>(Clock::Step) - space->Speed) * 0.15f;
        space->Before = space->At;
    }
    _rested = _walk;
}

// Climbs to the root and multiplies back down, without ever taking in the root's position or
// rotation. The transform must be the space's root or lie below it, or the climb runs out of
// parents.
Matrix Spaces::FrameOf(const Transform& transform, const Space& space) {
    if (!space.Root) return transform.ToWorld();
    if (&transform == &space.Root->Of()) return space.Stretch;
    return FrameOf(*transform.Parent(), space) * LocalFrame(transform);
}

void Spaces::Derive(Entry& entry, Space& space, const Matrix& frame) {
    // In is followed only while there is a leaf: after Loosen it may point to a space that no
    // longer exists.
    if (entry.Leaf && entry.In != &space) entry.In->Tree.Remove(std::exchange(entry.Leaf, nullptr));
    entry.In = &space;
    entry.Form = entry.Of.MakeForm(frame);
    ++entry.Version;
    Tell(entry);
    if (std::holds_alternative<Nothing>(entry.Form)) {
        if (entry.Leaf) space.Tree.Remove(std::exchange(entry.Leaf, nullptr));
    } else if (entry.Leaf) {
        space.Tree.Update(entry.Leaf, Around(entry.Form));
    } else {
        entry.Leaf = space.Tree.Insert(Around(entry.Form), &entry);
    }
}

// Stops at nodes with a space of their own, whose entries don't depend on this frame. The stamp in
// Walk tells Now that a node was already done in this round.
void Spaces::Place(Node& node, Space& space, const Matrix& frame) {
    node.Walk = _walk;
    for (Entry* entry : node.Entries) Derive(*entry, space, frame);
    for (Node* below : node.Below)
        if (!below->Own) Place(*below, space, space.Root ? frame * LocalFrame(below->Of()) : below->Of().ToWorld());
}

// Where a space is now. Only another scale touches what is in it.
void Spaces::Follow(Space& space) {
    const Transform& root = space.Root->Of();
    const unsigned version = root.Version();
    if (space.Version == version) return;
    space.Version = version;
    space.At = {root.Position(), root.Rotation()};

    const Quaternion back = space.At.Rotation.Inverse();
    Matrix stretch = Matrix::Place({}, back, Vector3::One()) * root.ToWorld();
    // What remains is the scale. A root at (100, 0, 0), turned by 90 degrees and scaled by 2,
    // gives a plain scale of 2, the same as before it moved or turned, so nothing in the space is
    // placed again.
    stretch.m[3][0] = stretch.m[3][1] = stretch.m[3][2] = 0;
    if (!Alike(stretch, space.Stretch)) {
        space.Stretch = stretch;
        Place(*space.Root, space, stretch);
    }
}

void Spaces::MakeSpace(Node& node) {
    node.Own = std::make_unique<Space>();
    node.Own->Root = &node;
    _spaces.push_back(node.Own.get());
    Follow(*node.Own);
    // Without this, Rest would take the way from a blank pose to here for movement.
    node.Own->Before = node.Own->At;
    // Follow places the entries only if the stretch differs from the one a new space starts with,
    // so they are brought over from their old space here in any case.
    Place(node, *node.Own, node.Own->Stretch);
    node.Own->Tree.Balance();
}

const std::vector<Space*>& Spaces::Now() {
    // Starts at 1 because the still world has no root to follow.
    for (std::size_t i = 1; i < _spaces.size(); ++i) Follow(*_spaces[i]);
    if (!_placed.empty()) {
        ++_walk;
        std::vector<Node*> placed;
        placed.swap(_placed);
        for (Node* node : placed) {
            if (!node) continue;
            node->Placed = false;
            node->Moved = _walk;
            if (node->Own || node->Walk == _walk) continue;  // or it was done with one above it
            // With 20 colliders, the first two rounds derive all 20 anew and the third makes the
            // space; from then on Follow alone keeps up with it. With 15 it stays in the space
            // above, however often it moves.
            if (++node->Moves >= ManyMoves && node->Count >= ManyEntries)
                MakeSpace(*node);
            else if (Space& space = SpaceOf(&node->Of()); true)
                Place(*node, space, FrameOf(node->Of(), space));
        }
        placed.clear();
        if (_placed.empty()) _placed.swap(placed);  // keeps its room
    }
    // Comes after the moves, so that SpaceOf already finds the spaces made just now.
    if (!_stale.empty()) {
        for (Entry* entry : _stale) {
            if (!entry) continue;
            entry->Stale = false;
            Space& space = SpaceOf(&entry->At.Of());
            Derive(*entry, space, FrameOf(entry->At.Of(), space));
        }
        _stale.clear();
    }
    return _spaces;
}

}  // namespace engine::solids
