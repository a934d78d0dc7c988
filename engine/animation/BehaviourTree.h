#pragma once
// Decides what a creature does, built in code from named nodes and ticked by its owner once a frame:
//
//     using namespace engine::behaviour;
//     const auto near = Condition("Near", [this] { return Near(); });
//     const auto strike = Action("Strike", [this] { return Strike(); });
//     const auto wander = Action("Wander", [this] { return Wander(); });
//     _tree = BehaviourTree(clock, Selector("Life", {Sequence("Fight", {near, strike}),
//                                                    Sequence("Rest", {Wait("Breath", 2), wander})}));
//
// While a tick answers Running, nothing that succeeded is asked again. After any other answer the whole tree starts
// anew.

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine {

class Clock;

enum class NodeResult { Success, Failure, Running };

namespace behaviour {

class Node;
using NodePtr = std::shared_ptr<Node>;
using Nodes = std::vector<NodePtr>;

// A function that throws is logged and counts as failed.
NodePtr Condition(std::string name, std::function<bool()> test);
NodePtr Action(std::string name, std::function<NodeResult()> act);
NodePtr Selector(std::string name, Nodes children);  // the first that doesn't fail decides
NodePtr Sequence(std::string name, Nodes children);  // the first that doesn't succeed decides
NodePtr Parallel(std::string name, Nodes children);  // all that haven't succeeded yet, each tick
NodePtr Wait(std::string name, float seconds);       // of game time, counted by its ticks

}  // namespace behaviour

class BehaviourTree {
public:
    BehaviourTree() = default;  // without nodes each tick fails
    BehaviourTree(const Clock& clock, behaviour::NodePtr root);
    BehaviourTree(BehaviourTree&&) = default;
    BehaviourTree& operator=(BehaviourTree&& other);
    ~BehaviourTree();

    // An action may drop or replace the tree, or destroy its owner: the tick then ends quietly.
    NodeResult Tick();
    explicit operator bool() const { return _state != nullptr; }

private:
    struct State;
    std::shared_ptr<State> _state;
};

}  // namespace engine
