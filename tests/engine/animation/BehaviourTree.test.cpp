#include "engine/animation/BehaviourTree.h"

#include "engine/time/Clock.h"

#include <gtest/gtest.h>

#include <map>
#include <stdexcept>

using namespace engine;
using namespace engine::behaviour;

namespace {

constexpr NodeResult S = NodeResult::Success, F = NodeResult::Failure, R = NodeResult::Running;

// Leaves named by a letter answer what the test set for them, and note that they were asked.
struct Tree : testing::Test {
    Clock clock;
    std::map<char, NodeResult> answers;
    std::string asked;
    BehaviourTree tree;

    NodePtr Leaf(char name) {
        return Action(std::string(1, name), [this, name] {
            asked += name;
            return answers.count(name) ? answers[name] : S;
        });
    }
    NodeResult Tick(double seconds = 0.1) {
        clock.Advance(seconds);
        asked.clear();
        return tree.Tick();
    }
};

TEST_F(Tree, GroupsResumeWhereTheyRanAndStartAnewAfterAnAnswer) {
    tree = BehaviourTree(clock, Selector("root", {Sequence("first", {Leaf('a'), Leaf('b'), Leaf('c')}), Leaf('d')}));
    answers = {{'b', R}};
    EXPECT_EQ(R, Tick());
    EXPECT_EQ("ab", asked);
    answers['a'] = F;  // not asked again while the tree is under way
    EXPECT_EQ(R, Tick());
    EXPECT_EQ("b", asked);
    answers['b'] = F;
    EXPECT_EQ(S, Tick());
    EXPECT_EQ("bd", asked);
    EXPECT_EQ(S, Tick());
    EXPECT_EQ("ad", asked);
}

TEST_F(Tree, ParallelAsksAllThatHaveNotSucceededAlsoAfterAFailure) {
    tree = BehaviourTree(clock, Parallel("||", {Leaf('a'), Leaf('b'), Leaf('c')}));
    answers = {{'b', R}, {'c', R}};
    EXPECT_EQ(R, Tick());
    EXPECT_EQ("abc", asked);
    answers['b'] = F;
    EXPECT_EQ(F, Tick());
    EXPECT_EQ("bc", asked);
    answers = {};
    EXPECT_EQ(S, Tick());
    EXPECT_EQ("abc", asked) << "the failure reset the success of a";
}

TEST_F(Tree, AWaitCountsItsOwnTicks) {
    tree = BehaviourTree(clock, Parallel("||", {Sequence("late", {Leaf('a'), Wait("pause", 0.35f), Leaf('b')})}));
    answers['a'] = R;
    Tick(), Tick(), Tick(), Tick();
    answers['a'] = S;
    EXPECT_EQ(R, Tick());
    EXPECT_EQ(R, Tick());
    EXPECT_EQ(R, Tick());
    EXPECT_EQ(S, Tick());
    EXPECT_EQ("b", asked);
    EXPECT_EQ(R, Tick()) << "counts from 0 again";
}

TEST_F(Tree, AnActionMayDropOrReplaceTheTreeAndAThrowCountsAsFailure) {
    auto drop = [&](BehaviourTree next) {
        auto shared = std::make_shared<BehaviourTree>(std::move(next));
        return Action("drop", [this, shared] { return tree = std::move(*shared), S; });
    };
    tree = BehaviourTree(clock, Parallel("||", {drop(BehaviourTree(clock, Leaf('n'))), Leaf('a')}));
    Tick();
    EXPECT_EQ("", asked);
    Tick();
    EXPECT_EQ("n", asked);

    tree = BehaviourTree(clock, Sequence("root", {drop({}), Leaf('a')}));
    Tick();
    EXPECT_EQ("", asked);
    EXPECT_FALSE(tree);
    EXPECT_EQ(F, Tick());

    tree = BehaviourTree(clock, Selector("root", {Action("bad", []() -> NodeResult { throw std::runtime_error("x"); }),
                                                  Condition("no", [] { return false; }), Leaf('a')}));
    EXPECT_EQ(S, Tick());
    EXPECT_EQ("a", asked);
}

}  // namespace
