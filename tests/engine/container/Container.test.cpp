#include "engine/container/Service.h"

#include <gtest/gtest.h>

using namespace engine;

struct Pause : Signal<bool> {};
struct DayEnded : Signal<int> {};

struct IHealth {
    virtual ~IHealth() = default;
    virtual int Value() const = 0;
};
struct Armour;

class HealthManager final : public Implements<IHealth, IInitializable, ITickable> {
public:
    HealthManager(Pause& pause, Lazy<Armour> armour) : _armour(armour) { pause.Listen(this, &HealthManager::OnPause); }
    int Value() const override { return _value; }
    void Initialize() override { _value = 100; }
    void Tick() override { if (!_paused) --_value; }

private:
    void OnPause(bool paused) { _paused = paused; }
    Lazy<Armour> _armour;
    int _value = 0;
    bool _paused = false;
};

struct Armour : Implements<> {
    Armour(IHealth& h, All<ITickable> t) : health(h), ticking(t.size()) {}
    IHealth& health;
    std::size_t ticking;
};

struct Belt : Implements<> {
    Belt(Named<int, "belt.cells"> c, DayEnded* d) : cells(*c), day(d) {}
    int cells;
    DayEnded* day;
};

SERVICE(HealthManager)
SERVICE(Armour)
STAND_IN(Belt)

TEST(Container, FillsConstructorsFromWhatIsBound) {
    Container container;
    int four = 4;
    container.Declare<Pause>();
    container.Bind<HealthManager>();
    container.Bind<Armour>();
    container.Bind<Belt>();
    container.Bind(four).Id("belt.cells");
    container.Start();
    container.Tick();
    container.Resolve<Pause>().Fire(true);
    container.Tick();

    EXPECT_EQ(99, container.Resolve<IHealth>().Value());
    EXPECT_EQ(&container.Resolve<IHealth>(), &container.Resolve<Armour>().health);
    EXPECT_EQ(1u, container.Resolve<Armour>().ticking);
    EXPECT_EQ(4, container.Resolve<Belt>().cells);
    EXPECT_EQ(nullptr, container.Resolve<Belt>().day);
    EXPECT_EQ(std::vector<std::string>{"Belt"}, container.Missing());
}

TEST(Container, SaysWhatIsMissingAndWhoAsked) {
    Container container;
    container.Bind<Armour>();
    try {
        container.Resolve<Armour>();
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_STREQ("nothing is bound for IHealth\n  needed by Armour", error.what());
    }
}

struct Broken : Implements<ITickable> {
    explicit Broken(Armour&) {}
    void Tick() override {}
};
SERVICE(Broken)

TEST(Container, StartsWithoutWhatCantBeMade) {
    Container container;
    container.Declare<Pause>();
    container.Bind<Broken>().AtStart();  // wants an Armour, which wants an IHealth
    container.Bind<Armour>();
    container.Start();
    container.Bind<HealthManager>();
    EXPECT_EQ(0, container.Resolve<Armour>().health.Value());  // nothing remembers the failed try
}

struct IMover : virtual IDisposable {};
struct ILocator : virtual IDisposable {};
struct Walker : Implements<IMover, ILocator, IDisposable> {
    void Dispose() override {}
    void Die() { End(); }
};

TEST(Ref, KnowsTheObjectBehindAnInterface) {
    auto walker = std::make_unique<Walker>();
    int heard = 0;
    Callback<> call(walker.get(), [&] { ++heard; });
    Ref<ILocator> ref = static_cast<ILocator*>(walker.get());
    call();
    walker->Die();
    call();
    EXPECT_EQ(1, heard);
    EXPECT_FALSE(ref == nullptr);
    walker.reset();
    EXPECT_TRUE(ref == nullptr);
}

TEST(Signal, SurvivesWhatItsListenersDo) {
    struct Scene : Trackable {
        int heard = 0;
        void On(int) { ++heard; }
    };
    DayEnded ended;
    Scene stays;
    auto leaves = std::make_unique<Scene>();
    Ref<Scene> left = leaves.get();
    ended.Listen(&stays, [&](int) { leaves.reset(); });  // destroys a listener that is still to come
    ended.Listen(leaves.get(), &Scene::On);
    ended.Listen(&stays, [](int) { throw std::runtime_error("bad day"); });
    ended.Listen(&stays, &Scene::On);
    ended.Listen(&stays, &Scene::On);  // the same method again changes nothing
    ended.Fire(1);

    EXPECT_FALSE(left);
    EXPECT_EQ(1, stays.heard);
}

