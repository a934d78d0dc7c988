/*
 * Covers a container that builds objects by filling their constructors from what is bound, then
 * runs their hooks. The classes below are small probes: they keep what they were given, or add
 * letters to the shared string told, so that one comparison shows which objects were made and in
 * what order their hooks ran. Tests that read told must empty it first. In most tests bindings
 * come first, then Start() or Resolve(), and objects under test are reached again through
 * Resolve() to compare addresses.
 */
#include "engine/container/Service.h"

#include "engine/core/Signal.h"

#include <gtest/gtest.h>

#include <stdexcept>

using namespace engine;

// Deriving gives each signal a type of its own, and the type is what the container finds it by.
struct Pause : Signal<bool> {};
struct DayEnded : Signal<int> {};

struct IHealth {
    virtual ~IHealth() = default;
    virtual int Value() const = 0;
};
struct Armour;

class HealthManager final : public Implements<IHealth, IInitializable, ITickable> {
public:
    // Armour needs an IHealth, which is this class, so asking for it directly would go round in a
    // circle. Lazy puts off the lookup until it is used.
    HealthManager(Pause& pause, Lazy<Armour> armour) : _armour(armour) { pause.Listen(this, &HealthManager::OnPause); }
    int Value() const override { return _value; }
    void Initialize() override { _value = 100; }
    void Tick() override {
        if (!_paused) --_value;
    }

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

// The number is found by type and id together. The plain pointer marks a wish that may go unmet:
// it is null when no DayEnded is bound, where a reference would make the container fail.
struct Belt : Implements<> {
    Belt(Named<int, "belt.cells"> c, DayEnded* d) : cells(*c), day(d) {}
    int cells;
    DayEnded* day;
};

SERVICE(HealthManager)
SERVICE(Armour)
STAND_IN(Belt)

struct Unwritten;  // known by name alone, here and everywhere

TEST(Container, FillsConstructorsFromWhatIsBound) {
    Container container;
    int four = 4;
    container.Declare<Pause>();
    container.Bind<HealthManager>();
    container.Bind<Armour>();
    container.Bind<Belt>();
    container.Bind<Unwritten>().AtStart();
    container.Bind(four).Id("belt.cells");
    container.Start();
    // Initialize() set 100 and this tick makes it 99. The second tick comes after the pause and
    // takes nothing away.
    container.Tick();
    container.Resolve<Pause>().Fire(true);
    container.Tick();

    EXPECT_EQ(99, container.Resolve<IHealth>().Value());
    EXPECT_EQ(&container.Resolve<IHealth>(), &container.Resolve<Armour>().health);
    EXPECT_EQ(1u, container.Resolve<Armour>().ticking);
    EXPECT_EQ(4, container.Resolve<Belt>().cells);
    EXPECT_EQ(nullptr, container.Resolve<Belt>().day);
    EXPECT_EQ(nullptr, container.TryResolve<int>());  // without the id it isn't found
    EXPECT_EQ(nullptr, container.TryResolve<Unwritten>());
    EXPECT_EQ((std::vector<std::string>{"Belt", "Unwritten"}), container.Missing());
}

TEST(Container, SaysWhatIsMissingAndWhoAsked) {
    Container container;
    container.Bind<Armour>();
    container.Bind<Unwritten>();
    // Gives the text of the error, or an empty string if resolve() went through.
    auto failure = [&](auto resolve) -> std::string {
        try {
            resolve();
        } catch (const std::logic_error& error) {
            return error.what();
        }
        return "";
    };
    EXPECT_EQ("nothing is bound for IHealth\n  needed by Armour", failure([&] { container.Resolve<Armour>(); }));
    EXPECT_EQ("Unwritten isn't written yet", failure([&] { container.Resolve<Unwritten>(); }));
}

struct Broken : Implements<ITickable> {
    explicit Broken(Armour&) {}
    void Tick() override {}
};
SERVICE(Broken)

TEST(Container, StartsWithoutWhatCantBeMade) {
    struct : Trackable {
    } owner;
    std::vector<std::string> logged;
    Logged().Listen(&owner, [&](const LogMessage& message) { logged.push_back(message.Text); });
    Container container;
    container.Declare<Pause>();
    container.Bind<Broken>().AtStart();  // wants an Armour, which wants an IHealth
    container.Bind<Armour>();
    container.Start();
    EXPECT_EQ(nullptr, container.TryResolve<Broken>());
    EXPECT_EQ(std::vector<std::string>{"[Container] nothing is bound for IHealth\n  needed by Armour\n  needed by Broken"}, logged);
    container.Bind<HealthManager>();
    // The value is 0 and not 100 because Initialize() hasn't run on a HealthManager bound after
    // Start().
    EXPECT_EQ(0, container.Resolve<Armour>().health.Value());  // nothing remembers the failed try
}

// --- Hooks ---

std::string told;
// Each hook adds its own letter and then Name, while the constructor adds Name alone: "A" is made,
// "iA" initialized, "~A" destroyed. Tick() throws after telling, so the letters of the next object
// show that one failure doesn't hold up the others.
template <char Name>
struct Hooked : Implements<IInitializable, IFixedTickable, ITickable, ILateTickable, IDisposable, ILateDisposable> {
    Hooked() { told += Name; }
    ~Hooked() { Tell("~"); }
    void Initialize() override { Tell("i"); }
    void FixedTick() override { Tell("f"); }
    void Tick() override {
        Tell("t");
        throw std::runtime_error("stops nobody");
    }
    void LateTick() override { Tell("l"); }
    void Dispose() override { Tell("d"); }
    void LateDispose() override { Tell("e"); }
    void Tell(const char* step) { (told += step) += Name; }
};
using A = Hooked<'A'>;
using B = Hooked<'B'>;
using C = Hooked<'C'>;
SERVICE(A)
SERVICE(B)
SERVICE(C)
SERVICE(Hooked<'D'>)

TEST(Container, RunsHooksByOrderThenByBinding) {
    told = "";
    {
        Container project, scene(&project);
        project.Bind<A>();
        scene.Bind<B>();
        scene.Bind<C>().AtStart().Order(-1);
        scene.Bind<C>().As<IDisposable>();  // one class, one object
        project.Prepare();
        scene.Prepare();
        // Project made A, then scene made C before B because of order -1. Initializing both
        // containers together sorts across them: C comes first, then A and B, which share the
        // default order, with the project ahead.
        Container::Initialize({&project, &scene});
        EXPECT_EQ("ACBiCiAiB", std::exchange(told, ""));
        scene.FixedTick();
        scene.Tick();
        scene.LateTick();
        EXPECT_EQ("fCfBtCtBlClB", std::exchange(told, ""));
    }
    // The scene goes first, being declared last. It runs Dispose on its objects, then LateDispose,
    // both in hook order, and destroys them in reverse order of creation; then the project does
    // the same. "dC" appears once although C was bound twice.
    EXPECT_EQ("dCdBeCeB~B~CdAeA~A", told);
}

TEST(Container, BoundUnderOneInterfaceAloneAClassHasNoHooks) {
    told = "";
    Container container;
    container.Bind<A>().As<ITickable>();
    container.Start();
    container.Tick();
    container.Stop();
    EXPECT_EQ("AtA~A", told);
}

// Virtual inheritance leaves Walker with a single IDisposable, though both interfaces bring one.
struct IMover : virtual IDisposable {};
struct ILocator : virtual IDisposable {};
struct Walker : Implements<IMover, ILocator> {  // IDisposable isn't listed, but hooks are found in any case
    void Dispose() override { told += "disposed"; }
    void Die() { End(); }
};
SERVICE(Walker)

TEST(Container, FindsHooksThatAnInterfaceBrings) {
    told = "";
    Container container;
    container.Bind<Walker>();
    container.Start();
    EXPECT_EQ(&container.Resolve<Walker>(), &container.Resolve<ILocator>());
    container.Stop();
    EXPECT_EQ("disposed", told);
}

// --- Who asks ---

struct Stack {
    explicit Stack(std::string n = "") : name(std::move(n)) {}
    std::string name;
};
// The alias FromContainer lets the container fill this struct field by field, as it would
// constructor parameters. Lookups count as made by Queue, which takes the struct, so bindings with
// For<Queue>() apply to these fields.
struct QueueNeeds {
    using FromContainer = void;
    Stack& stack;
    Named<Stack, "belt"> belt;
    All<Stack> all;
    Lazy<Stack> lazy;
    DayEnded* day;  // not bound
};
class Queue : public Implements<>, QueueNeeds {
public:
    Queue(QueueNeeds needs, Pause& p) : QueueNeeds(needs), pause(p) {}
    Pause& pause;
    using QueueNeeds::stack, QueueNeeds::belt, QueueNeeds::all, QueueNeeds::lazy, QueueNeeds::day;
};
SERVICE(Queue)

TEST(Container, BindsForOneConsumerByIdAndByMethod) {
    Container container;
    int made = 0;
    auto make = [&](std::string name) {
        return [&made, name](const Request&) {
            ++made;
            return std::make_unique<Stack>(name);
        };
    };
    container.BindFrom<Stack>(make("everybody's")).Single();
    container.BindFrom<Stack>(make("queue's")).For<Queue>();
    container.BindFrom<Stack>(make("belt")).Id("belt").For<Queue>();
    container.Declare<Pause>();
    container.Bind<Queue>();
    Queue& queue = container.Resolve<Queue>();
    EXPECT_EQ(&container.Resolve<Pause>(), &queue.pause);
    EXPECT_EQ(nullptr, queue.day);
    EXPECT_EQ("queue's", queue.stack.name);
    EXPECT_EQ("belt", queue.belt->name);
    EXPECT_EQ("queue's", queue.lazy->name);  // asks later, but as its owner
    // The list holds the general binding and the one for Queue, but not the one with an id. The
    // latter isn't Single, so it makes a fresh Stack each time: one each for stack, belt and lazy,
    // and two for the list, give five.
    ASSERT_EQ(2u, queue.all.size());
    EXPECT_EQ("everybody's", queue.all[0]->name);
    EXPECT_NE(&queue.stack, queue.all[1]);
    EXPECT_EQ(queue.all[0], &container.Resolve<Stack>());
    EXPECT_EQ(5, made);
    EXPECT_EQ(nullptr, container.TryResolve<Stack>("belt"));
}

TEST(Container, AChildHidesItsParentsBindingsButListsAddUp) {
    Container parent, child(&parent);
    Stack a("a"), b("b");
    parent.Declare<Pause>();
    parent.Bind(a);
    child.Bind(b);
    child.Bind(b);
    EXPECT_EQ(&b, &child.Resolve<Stack>());
    // The parent's objects come first, and b is listed once though it was bound twice.
    EXPECT_EQ((std::vector<Stack*>{&a, &b}), child.ResolveAll<Stack>());
    EXPECT_EQ(&parent.Resolve<Pause>(), &child.Resolve<Pause>());
    EXPECT_EQ(&child, &child.Resolve<Container>());
    child.Declare<Pause>();
    EXPECT_NE(&parent.Resolve<Pause>(), &child.Resolve<Pause>());
}

struct Drawer : Implements<> {
    Drawer(Stack& s, std::string n, Pause& p, int first, int second, DayEnded* d)
        : stack(s), name(n), pause(p), sum(first * 10 + second), day(d) {}
    Stack& stack;
    std::string name;
    Pause& pause;
    int sum;
    DayEnded* day;
};
SERVICE(Drawer)

TEST(Container, MakesObjectsWithSomeArgumentsGiven) {
    Container container;
    container.Declare<Pause, DayEnded>();
    Stack stack("given");
    // Arguments are matched to parameters by type, and the two ints in the order given: 1 × 10 + 2
    // = 12, where swapped ones would make 21. The null DayEnded* counts as given, so the declared
    // signal isn't used. Pause is left for the container.
    const auto drawer = container.Make<Drawer>(stack, std::string("top"), 1, 2, static_cast<DayEnded*>(nullptr));
    EXPECT_EQ(&stack, &drawer->stack);
    EXPECT_EQ("top", drawer->name);
    EXPECT_EQ(12, drawer->sum);
    EXPECT_EQ(nullptr, drawer->day);
    EXPECT_EQ(&container.Resolve<Pause>(), &drawer->pause);
    EXPECT_THROW(container.Make<Drawer>(stack, std::string("top"), 1, 2, 3), std::logic_error);  // one too many
}

struct Patient : Implements<> {
    Patient(IHealth& h, Container&) : health(h) {}
    IHealth& health;
};
SERVICE(Patient)

TEST(Container, SeesWhatIsBoundWhileSomethingIsMade) {
    Container container;
    Pause pause;
    container
        .BindFrom<Stack>([&](const Request& request) {
            request.container.Bind(pause);
            return std::make_shared<Stack>("drawer");
        })
        .Single();
    // Nothing has run the method yet, so Pause is unknown. This miss must not be remembered, as
    // the same question succeeds below.
    EXPECT_EQ(nullptr, container.TryResolve<Pause>());
    container.Resolve<Stack>();
    EXPECT_EQ(&pause, container.TryResolve<Pause>());
}

struct Foreman : Implements<> {
    Foreman(Container& container, Stack&) { container.Bind<A>(); }
};
SERVICE(Foreman)

TEST(Container, RunsTheHooksOfWhatIsBoundWhileItStarts) {
    told = "";
    Container container;
    Stack stack;
    container.Bind(stack);
    container.Bind<B>();
    container.Bind<Foreman>().AtStart();
    container
        .BindFrom<C>([](const Request& request) {
            request.container.Bind<Hooked<'D'>>();
            return std::make_unique<C>();
        })
        .Single();
    container.Start();
    // Foreman binds A from its constructor, and C's method binds D before C exists. Both newcomers
    // are made after the objects already waiting, yet before initializing begins, so their hooks
    // run too, in the order of binding.
    EXPECT_EQ("BCADiBiCiAiD", told);
}

TEST(Container, AsksAMethodAgainThatHadNothing) {
    Container container;
    DayEnded day, *known = nullptr;
    // The method returns whatever known points to at that moment. A null counts as nothing found
    // and is not kept.
    container.BindFrom<DayEnded>([&](const Request&) { return known; });
    EXPECT_THROW(container.Resolve<DayEnded>(), std::logic_error);
    known = &day;
    EXPECT_EQ(&day, &container.Resolve<DayEnded>());
}

TEST(Ref, KnowsTheObjectBehindAnInterface) {
    auto walker = std::make_unique<Walker>();
    int heard = 0;
    Callback<> call(walker.get(), [&] { ++heard; });
    Ref<ILocator> ref = static_cast<ILocator*>(walker.get());
    call();
    // Die() silences the callback although the object still exists; the Ref turns null only when
    // the object is destroyed.
    walker->Die();
    call();
    EXPECT_EQ(1, heard);
    EXPECT_FALSE(ref == nullptr);
    walker.reset();
    EXPECT_TRUE(ref == nullptr);
}

struct Table {
    void Inject(Pause& p, Stack* s) { pause = &p, stack = s; }
    Pause* pause = nullptr;
    Stack* stack = nullptr;
};

struct Plain {
    virtual ~Plain() = default;
};
// With Plain as the first base, the IHealth part normally lies at another address than the whole
// object, so a pointer passed on without conversion would be wrong.
struct Offset : Plain, Implements<IHealth> {  // without a SERVICE line
    int Value() const override { return 7; }
};

TEST(Container, KnowsInterfacesOfWhatAMethodMakes) {
    Container container;
    container.BindFrom<Offset>([](const Request&) { return std::make_unique<Offset>(); }).Single().As<IHealth>();
    container.BindFrom<Plain>([](const Request&) { return std::make_unique<Plain>(); }).As<IMover>();  // it is none
    EXPECT_EQ(7, container.Resolve<IHealth>().Value());
    EXPECT_EQ(nullptr, container.TryResolve<IMover>());
}

TEST(Container, GivenArgumentsServeAsTheirInterfaces) {
    Container container;
    Offset own;
    container.Declare<Pause>();
    container.Bind<HealthManager>();
    EXPECT_EQ(&own, &container.Make<Patient>(own)->health);
}

TEST(Container, GivesServicesToWhatLivesElsewhere) {
    Container container;
    Table table;
    Stack stack;
    // Called before either binding exists, so Inject() must wait for them and have run by the end
    // of Start(). The pointers in Table are null until then.
    InjectLater(container, table);
    container.Declare<Pause>();
    container.Bind(stack).For<Table>();
    container.Start();
    EXPECT_EQ(&container.Resolve<Pause>(), table.pause);
    EXPECT_EQ(&stack, table.stack);
}
