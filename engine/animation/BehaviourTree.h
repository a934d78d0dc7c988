#pragma once
// Decides what a creature does, built in code from named nodes and ticked by its owner once a frame:
//
//     using namespace engine::behaviour;
//     _tree = BehaviourTree(clock, Selector("Life", {
//         Sequence("Fight", { Condition("Near", [this] { return Near(); }), Action("Strike", [this] { return Strike();
//         }) }), Sequence("Rest", { Wait("Breath", 2), Action("Wander", [this] { return Wander(); }) }) }));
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

NodePtr Condition(std::string name, std::function<bool()> test);
NodePtr Action(std::string name, std::function<NodeResult()> act);
NodePtr Selector(std::string name, Nodes children);  // the first that doesn't fail
NodePtr Sequence(std::string name, Nodes children);  // the first that doesn't succeed
NodePtr Parallel(std::string name, Nodes children);  // all that haven't succeeded yet
NodePtr Wait(std::string name, float seconds);       // of game time

}  // namespace behaviour

class BehaviourTree {
public:
    BehaviourTree() = default;  // without nodes each tick fails
    BehaviourTree(const Clock& clock, behaviour::NodePtr root);

    NodeResult Tick();  // an action may drop or replace the tree meanwhile
    void Reset();
    explicit operator bool() const { return _root != nullptr; }

private:
    const Clock* _clock = nullptr;
    behaviour::NodePtr _root;
};

}  // namespace engine
