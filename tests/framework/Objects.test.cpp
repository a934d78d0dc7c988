#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/dormant/ComponentInitializer.h"
#include "game/framework/utilities/AObjectPool.h"
#include "game/framework/utilities/Persistent.h"
#include "game/framework/utilities/Restartable.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace framework;

namespace {

struct Oil : engine::Implements<> {
    int Amount = 5;
};
class Lamp final : public engine::Component {
public:
    void Restart() { ++Restarts; }
    OPERATIONS(Restart)
    std::string Uid = "lamp";
    int Oil = 0, Restarts = 0;
};

struct Lamps : AObjectPool<std::string, Lamp> {
    std::string GetKey(const Lamp& lamp) const override { return lamp.Uid; }
};

class LampInitializer final : public AComponentInitializer<Lamp> {
public:
    explicit LampInitializer(Oil& oil) : _oil(oil) {}

private:
    void InitInternal(Lamp& lamp) override { lamp.Oil = _oil.Amount; }
    Oil& _oil;
};
struct LampFacade final : AComponentInitializerFacade {
    explicit LampFacade(engine::All<IComponentInitializer, "Lamps"> all)
        : AComponentInitializerFacade(std::move(all)) {}
};
void InstallLamps(engine::Container& container, const std::string& groupId) {
    container.Bind<LampFacade>().As<IComponentInitializerFacade>().Id(groupId);
    container.Bind<LampInitializer>().As<IComponentInitializer>().Id(groupId);
}
COMPONENT_GROUP("Lamps", &InstallLamps)

}  // namespace

COMPONENT(Lamp)
SERVICE(Oil)
SERVICE(LampFacade)
SERVICE(LampInitializer)

TEST(Objects, APoolLetsGoOfWhatIsDestroyed) {
    engine::TestWorld world;
    Lamps pool;
    auto& mast = world->Make("Mast");
    auto& yard = mast.AddChild("Yard");
    yard.SetActive(false);
    Lamp &top = mast.Add<Lamp>(), &side = yard.Add<Lamp>();
    side.Uid = "side";
    pool.AddFrom(mast);
    pool.Add(top);
    EXPECT_EQ(1u, pool.TryGetObjects("lamp")->size());
    EXPECT_EQ(1u, pool.TryGetObjects("side")->size());
    side.Uid = top.Uid = "renamed";
    yard.Destroy();
    pool.Remove(top);
    world.Frame();
    for (auto& [key, lamps] : pool.GetAll()) EXPECT_TRUE(lamps.empty()) << key;
    EXPECT_EQ(2u, pool.GetAll().size());
}

TEST(Objects, AGroupFillsWhatIsMadeAtRunTime) {
    engine::TestWorld world;
    engine::Container container;
    container.Bind<Oil>();
    ComponentInitializerInstaller::InstallComponentInitalizers(container, "Lamps");
    ComponentInitializerInstaller::InstallComponentInitalizers(container, "Nobody");
    container.Start();
    Lamp& lamp = world->Make("Mast").Add<Lamp>();
    const std::vector both{&world->Make("Bare"), &lamp.Object()};
    container.Resolve<IComponentInitializerFacade>("Lamps").Init(both);
    EXPECT_EQ(5, lamp.Oil);
}

TEST(Objects, TheFirstPersistentStaysAndARestartWaitsForItsRelease) {
    engine::TestWorld world;
    world->Make("First").Add<Persistent>();
    world->Make("Second").Add<Persistent>();
    EXPECT_FALSE(world->Find("Second"));
    Lamp& lamp = *Persistent::Add<Lamp>();
    EXPECT_EQ(&lamp, world->Find("First")->Get<Lamp>());

    lamp.Object().Add<Restartable>();
    Restartable::Block();
    Restartable::Invoke(*world);
    world.Frames(3);
    EXPECT_EQ(0, lamp.Restarts);
    Restartable::Unblock();
    world.Frames(3);
    EXPECT_EQ(1, lamp.Restarts);
}
