#include "engine/core/Signal.h"

#include "engine/time/Value.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <stdexcept>
#include <thread>

using namespace engine;

// Outside of the namespace below, where functions have no names in stacks.
[[gnu::noinline]] void Complain() { LogError("the mast creaks"); }
[[gnu::noinline]] void Break() { throw std::runtime_error("the mast broke"); }

namespace {

struct DayEnded : Signal<int> {};
struct Scene : Trackable {
    int heard = 0;
    void On(int) { ++heard; }
};

struct Signals : testing::Test {
    DayEnded ended;
    Scene scene;
    std::string told;
    auto Tell(std::string what) {
        return [this, what](int day) { told += what + ToText(day) + " "; };
    }
    static std::string ToText(int number) { return std::to_string(number); }
};

TEST_F(Signals, CallWhoListenedAtTheStartLessOwnersGoneSince) {
    auto leaves = std::make_unique<Scene>();
    const Ref<Scene> left = leaves.get();
    ended.Listen(&scene, [&](int) {
        leaves.reset();
        ended.Unlisten(&scene, &Scene::On);
        ended.Listen(&scene, Tell("new"));
    });
    ended.Listen(leaves.get(), &Scene::On);
    ended.Listen(&scene, [](int) { throw std::runtime_error("bad day"); });
    ended.Listen(&scene, &Scene::On);
    ended.Listen(&scene, &Scene::On);  // the same again changes nothing
    ended.ListenFirst(&scene, Tell("first"));
    ended.Fire(1);
    EXPECT_FALSE(left);
    EXPECT_EQ(1, scene.heard);  // though it unlistened meanwhile
    EXPECT_EQ("first1 ", told);
    EXPECT_THROW(ended.FireUnguarded(2), std::runtime_error);
    EXPECT_EQ(1, scene.heard);
}

TEST_F(Signals, FireWithinTheirOwnFiring) {
    ended.Listen(&scene, Tell("a"));
    ended.Listen(&scene, [&](int day) {
        if (day < 3) ended.Fire(day + 1);
    });
    ended.Listen(&scene, Tell("b"));
    ended.Fire(1);
    EXPECT_EQ("a1 a2 a3 b3 b2 b1 ", told);
}

TEST_F(Signals, OutliveBeingDestroyedAndClearedByAListener) {
    auto gone = std::make_unique<DayEnded>();
    gone->Listen(&scene, [&](int) { gone.reset(); });
    gone->Listen(&scene, Tell("still"));
    gone->Fire(1);
    ended.Listen(&scene, [&](int) { ended.Clear(); });
    ended.Listen(&scene, Tell("too"));
    ended.Fire(2);
    ended.Fire(3);
    EXPECT_EQ("still1 too2 ", told);
    EXPECT_FALSE(ended.HasListeners());
}

TEST_F(Signals, TakeAnswersThroughReferences) {
    Signal<const std::string&, int&> count;
    count.Listen(&scene, [](const std::string& item, int& sum) { sum += static_cast<int>(item.size()); });
    int sum = 1;
    count.Fire("rope", sum);
    EXPECT_EQ(5, sum);
}

TEST_F(Signals, HandOnValuesAsTheyWereWhenTheyFired) {
    int today = 1;
    ended.Listen(&scene, [&](int) { today = 7; });
    ended.Listen(&scene, Tell("day"));
    ended.Fire(today);
    EXPECT_EQ("day1 ", told);
}

TEST_F(Signals, HandlesEndOneListenerOrBindItToASecondLife) {
    auto second = std::make_unique<Scene>();
    const Handle handle = ended.Listen(&scene, Tell("a"));
    ended.Listen(&scene, Tell("b")).With(second.get());
    ended.Fire(1);
    handle.Cancel();
    handle.Cancel();
    second.reset();
    EXPECT_FALSE(ended.HasListeners());
    ended.Fire(2);
    EXPECT_EQ("a1 b1 ", told);
}

TEST_F(Signals, LetOnlyAPartThrough) {
    const auto even = [](int day) { return day % 2 == 0; };
    ended.Skip(1).Where(even).Listen(&scene, Tell("even"));
    ended.Where(even).First().Listen(&scene, Tell("first"));
    ended.TakeWhile([](int day) { return day < 3; }).OnEnd([&] { told += "end "; }).Listen(&scene, Tell("low"));
    ended.First().Listen(&scene, [&](int day) { ended.Fire(day + 1); });
    ended.Fire(1);
    ended.Fire(3);
    ended.Fire(4);
    EXPECT_EQ("low1 even2 first2 low2 end even4 ", told);
}

TEST_F(Signals, ValuesTellChangesAndEndUpWithTheNewest) {
    Value<int> value = 1;
    Bag bag;
    value.Watch(&scene, Tell("watch"));
    bag += value.OnChange(&scene, Tell("change"));
    value = 1;
    value = 2;
    bag.Clear();
    EXPECT_EQ("watch1 watch2 change2 ", told);
    const Value<int> other = 5;
    value = other;
    EXPECT_EQ("watch1 watch2 change2 watch5 ", told);
    value = 2;

    told = "";
    value.OnChange(&scene, [&](int now) {
        if (now == 3) value = 4;
    });
    value.OnChange(&scene, Tell("late"));
    value.First().Listen(&scene, Tell("first"));
    value = 3;
    EXPECT_EQ("first2 watch3 watch4 late4 ", told);
}

TEST_F(Signals, LogTellsEachMessageOnceOnTheMainThread) {
    std::string logged;
    Logged().Listen(&scene, [&](const LogMessage& message) {
        logged += message.Text + (message.Stack.empty() ? "" : "+") + std::to_string(int(message.Kind)) + " ";
        LogWarning("from a listener");
    });
    Log("a");
    std::thread([] { LogError("b"); }).join();
    Assert(true, "fine");
    Assert(false, "c");
    EXPECT_EQ("a0 c+3 ", logged);
    DeliverLogs();
    EXPECT_EQ("a0 c+3 b+2 ", logged);
}

TEST_F(Signals, ErrorsTellWhereTheyAroseAndExceptionsWhereTheyWereThrown) {
#if defined(__SANITIZE_ADDRESS__) || defined(__SANITIZE_THREAD__)
    GTEST_SKIP() << "they add a line of their own to each stack";
#endif
    std::vector<LogMessage> logged;
    Logged().Listen(&scene, [&](const LogMessage& message) { logged.push_back(message); });
    Complain();
    Guarded("sailing", [] { Break(); });
    ASSERT_EQ(2u, logged.size());
    EXPECT_THAT(logged[0].Stack, testing::StartsWith("  at Complain()"));
    EXPECT_EQ("sailing: the mast broke", logged[1].Text);
    EXPECT_THAT(logged[1].Stack, testing::StartsWith("  at Break()"));
}

}  // namespace
