#pragma once
// What makes, keeps and moves the things that drift past the raft. Nobody binds this yet.

#include "engine/core/Curve.h"
#include "game/framework/routines/Stepables.h"
#include "game/loot/pickables/PickableComponent.h"

#include <map>
#include <vector>

namespace app {
struct RenewSpawnFloatingItems;
}
namespace building {
class NewBuildProxyHelper;
}
namespace engine {
class Clock;
class Container;
class Random;
}  // namespace engine
namespace framework {
struct IDataService;
struct UnloadLevel;
}  // namespace framework
namespace ui {
struct Pause;
}

namespace loot {

class ItemGenerator;
struct PickableRandom;

struct PickableSpawnerSettings {
    // How likely a share of the width is, from -0.5 to 0.5.
    engine::Curve Curve{{{-0.5f, 0.2f}, {0, 1}, {0.5f, 0.2f}}}, SpecialCurve{{{-0.1f, 0.5f}, {0, 1}, {0.1f, 0.5f}}};
    float Width = 100;
    int MaxSpawnObjects = 25;  // in the life of a game
    float Min = 4, Max = 10;   // seconds between two
    FIELDS(Curve, SpecialCurve, Width, MaxSpawnObjects, Min, Max)
};

// The parent of such things. What was taken lies here switched off until the next of its kind is asked for.
class PoolManager final : public engine::Component {
public:
    static constexpr const char *SAVE_KEY = "save.count.floating", *HINT_KEY = "save.count.floating.hint";
    FIELDS(Settings)
    PickableSpawnerSettings Settings;
    void Inject(engine::Container* container, framework::IDataService* store, app::RenewSpawnFloatingItems* renew);
    engine::SceneObject* Get(const std::string& uid, bool forMining);  // none: enough came, or not yet
    void RemoveAllProps();
    void Renew();  // they may come again

private:
    void Hint();
    engine::Container* _container = nullptr;
    framework::IDataService* _store = nullptr;
    std::map<std::string, std::vector<engine::Ref<engine::SceneObject>>> _mining;
    std::vector<engine::Ref<engine::SceneObject>> _props;
    bool _isShown = false;
};

struct PickableSpawnerNeeds {
    using FromContainer = void;
    ItemGenerator& _generator;
    building::NewBuildProxyHelper& _raft;
    engine::Random& _random;
    engine::Clock& _clock;
    ui::Pause& _pause;
};

// Now and then a thing comes before the raft, and each third time another beside it.
class PickableSpawner final : public engine::Implements<framework::ILateStepable>, PickableSpawnerNeeds {
public:
    PickableSpawner(PoolManager& pool, PickableSpawnerNeeds needs);
    void Listen(engine::Callback<engine::SceneObject&> onSpawn) { _onSpawn = std::move(onSpawn); }
    void Unlisten();
    bool IsPaused() const override { return _isPause; }
    void LateStep() override;

private:
    void OnPause(bool isPause);
    void SpawnItem(bool forMining);
    void Put(engine::SceneObject& object, const PickableRandom& kind, bool forMining);
    float Draw(const engine::Curve& chance, float reach);
    engine::Vector3 BesideRaft(engine::Vector3 place);
    double Next();

    PoolManager& _pool;
    engine::Callback<engine::SceneObject&> _onSpawn;
    double _next = 0, _left = 0;  // game seconds
    bool _isPause = false;
    int _count = 0;
};

// Carries all that came backwards until it is out of sight.
class FloatingItemsManager final : public engine::Implements<framework::IStepable> {
public:
    struct Settings {
        engine::Vector3 Speed{0, 0, 1};
        float DistanceDestroy = 50;  // behind the pool
    };
    FloatingItemsManager(const Settings& settings, PickableSpawner& spawner, engine::Clock& clock, ui::Pause& pause,
                         framework::UnloadLevel& unloadLevel);
    bool IsPaused() const override { return _isPause; }
    void Step() override;

private:
    void OnPause(bool isPause);
    const Settings _settings;
    engine::Clock& _clock;
    std::vector<engine::Ref<FloatingItemComponent>> _items;
    bool _isPause = false;
};

}  // namespace loot
