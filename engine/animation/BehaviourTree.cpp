/*
 * Runs a tree of nodes that remember their progress from one tick to the next. Tick hands the
 * frame's time to the root, groups pass it on to their children, and leaves call the functions
 * they were built with. Once the root answers anything but Running, the whole tree is reset for a
 * new round. As an action may drop the tree in the middle of a tick, the tree's state is shared
 * with the running tick and carries a flag that groups check after each child.
 */
#include "engine/animation/BehaviourTree.h"

#include "engine/core/Log.h"
#include "engine/time/Clock.h"

namespace engine {

struct BehaviourTree::State {
    // Held by reference, so the clock must outlive the tree's last tick.
    const Clock& clock;
    behaviour::NodePtr root;
    bool dropped = false;
};

namespace behaviour {

struct Tick {
    float seconds;
    // A reference to the state's own flag, so a drop deep in the tree is seen at once by every
    // group on the way back up.
    const bool& dropped;
};

class Node {
public:
    explicit Node(std::string name) : _name(std::move(name)) {}
    virtual ~Node() = default;
    virtual NodeResult Run(const Tick& tick) = 0;
    virtual void Reset() {}

protected:
    std::string _name;
};

namespace {

class Leaf final : public Node {
public:
    Leaf(std::string name, std::function<NodeResult()> act) : Node(std::move(name)), _act(std::move(act)) {}
    NodeResult Run(const Tick&) override {
        try {
            return _act();
        } catch (...) {
            ReportException("behaviour \"" + _name + "\"", std::current_exception());
            return NodeResult::Failure;
        }
    }

private:
    std::function<NodeResult()> _act;
};

class Timer final : public Node {
public:
    Timer(std::string name, float seconds) : Node(std::move(name)), _seconds(seconds) {}
    NodeResult Run(const Tick& tick) override {
        // Counts the current tick before comparing: a wait of 2 seconds with ticks of 0.5 succeeds
        // on the fourth, and a wait of 0 on the first.
        _passed += tick.seconds;
        return _passed >= _seconds ? NodeResult::Success : NodeResult::Running;
    }
    void Reset() override { _passed = 0; }

private:
    float _seconds, _passed = 0;
};

class Group : public Node {
public:
    Group(std::string name, Nodes children) : Node(std::move(name)), _children(std::move(children)) {}
    void Reset() override {
        for (const NodePtr& child : _children) child->Reset();
    }

protected:
    Nodes _children;
};

// A selector goes on past failures, a sequence past successes; both resume at the child that was running.
class InOrder final : public Group {
public:
    InOrder(std::string name, Nodes children, NodeResult passed)
        : Group(std::move(name), std::move(children)), _passed(passed) {}
    // `_next` moves only past children that gave `_passed`. If a sequence's first child succeeds
    // and its second is running, the next tick asks the second directly. Without children the
    // group answers `_passed`: a selector fails, a sequence succeeds.
    NodeResult Run(const Tick& tick) override {
        for (; _next < _children.size(); ++_next) {
            const NodeResult result = _children[_next]->Run(tick);
            if (tick.dropped || result != _passed) return result;
        }
        return _passed;
    }
    void Reset() override {
        _next = 0;
        Group::Reset();
    }

private:
    NodeResult _passed;
    std::size_t _next = 0;
};

class AllAtOnce final : public Group {
public:
    // Takes the size from _children, which the base has filled by then; `children` has been moved
    // from.
    AllAtOnce(std::string name, Nodes children)
        : Group(std::move(name), std::move(children)), _succeeded(_children.size()) {}
    // Each child still open runs in every tick, even after another has failed. One failure then
    // outweighs any that are running, and success needs all of them; an empty group succeeds.
    NodeResult Run(const Tick& tick) override {
        bool failed = false, running = false;
        for (std::size_t i = 0; i < _children.size(); ++i) {
            if (_succeeded[i]) continue;
            const NodeResult result = _children[i]->Run(tick);
            if (tick.dropped) return result;
            _succeeded[i] = result == NodeResult::Success;
            failed |= result == NodeResult::Failure;
            running |= result == NodeResult::Running;
        }
        return failed ? NodeResult::Failure : running ? NodeResult::Running : NodeResult::Success;
    }
    void Reset() override {
        _succeeded.assign(_children.size(), false);
        Group::Reset();
    }

private:
    std::vector<bool> _succeeded;
};

}  // namespace

// Goes through Action, so a test that throws is logged and fails like any other leaf.
NodePtr Condition(std::string name, std::function<bool()> test) {
    return Action(std::move(name),
                  [test = std::move(test)] { return test() ? NodeResult::Success : NodeResult::Failure; });
}
NodePtr Action(std::string name, std::function<NodeResult()> act) {
    return std::make_shared<Leaf>(std::move(name), std::move(act));
}
NodePtr Selector(std::string name, Nodes children) {
    return std::make_shared<InOrder>(std::move(name), std::move(children), NodeResult::Failure);
}
NodePtr Sequence(std::string name, Nodes children) {
    return std::make_shared<InOrder>(std::move(name), std::move(children), NodeResult::Success);
}
NodePtr Parallel(std::string name, Nodes children) {
    return std::make_shared<AllAtOnce>(std::move(name), std::move(children));
}
NodePtr Wait(std::string name, float seconds) { return std::make_shared<Timer>(std::move(name), seconds); }

}  // namespace behaviour

BehaviourTree::BehaviourTree(const Clock& clock, behaviour::NodePtr root)
    : _state(std::make_shared<State>(clock, std::move(root))) {}

// Marks the old state so that a tick still running in it stops. The check for the same state keeps
// a tree assigned to itself from being marked.
BehaviourTree& BehaviourTree::operator=(BehaviourTree&& other) {
    if (_state && _state != other._state) _state->dropped = true;
    _state = std::move(other._state);
    return *this;
}

BehaviourTree::~BehaviourTree() {
    // A tree that was moved from has no state, so its end doesn't disturb the one that took over.
    if (_state) _state->dropped = true;
}

NodeResult BehaviourTree::Tick() {
    const std::shared_ptr<State> state = _state;  // outlives an action that drops the tree
    if (!state) return NodeResult::Failure;
    const NodeResult result = state->root->Run({state->clock.Delta(), state->dropped});
    // Uses only the local `state`, since an action may have destroyed this object. A dropped tree
    // needs no reset, as it won't be ticked again.
    if (!state->dropped && result != NodeResult::Running) state->root->Reset();
    return result;
}

}  // namespace engine
