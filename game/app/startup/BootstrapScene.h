#pragma once
// Where the player was: the zone, the last location, and whether he stood on its ground. It is written at each change,
// and entered again when the scene "Game" starts.

#include "engine/container/Container.h"
#include "game/framework/storage/Dao.h"

#include <string>

namespace engine {
class Later;
}
namespace world {
struct EnterZone;
struct MapLocationLoad;
}  // namespace world

namespace app {

struct BootstrapSceneVo {
    std::string zone, name, _name;  // the last is of no use, but saves hold it
    bool onScene = false;
    FIELDS(zone, name, _name, onScene)
};

using IBootstrapSceneDao = framework::IDao<BootstrapSceneVo>;

class BootstrapSceneDao final : public engine::Implements<IBootstrapSceneDao>,
                                public framework::PersistenceDaoBase<BootstrapSceneVo> {
public:
    explicit BootstrapSceneDao(framework::IDataService& dataService)
        : PersistenceDaoBase(dataService, "bootstrapScene") {}
    void Save(const BootstrapSceneVo& vo) override { PersistenceDaoBase::Save(vo), _dataService.Save(); }
};

class BootstrapSceneState final : public engine::Implements<engine::IInitializable>,
                                  public framework::PersistenceStateBase<BootstrapSceneVo, IBootstrapSceneDao> {
public:
    static constexpr const char *DEFAULT_SCENE = "Loc_Base", *DEFAULT_ZONE = "FirstZone";

    explicit BootstrapSceneState(IBootstrapSceneDao& dao) : PersistenceStateBase(dao) {}
    void Initialize() override;

    const std::string& GetZone() const { return _vo.zone; }
    const std::string& GetSceneName() const { return _vo.name; }
    bool GetOnScene() const { return _vo.onScene; }
    void SetZoneName(const std::string& zone) { Set(_vo.zone, zone); }
    void SetSceneName(const std::string& name) { Set(_vo.name, name); }
    void SetOnScene(bool onScene) { Set(_vo.onScene, onScene); }
    void Clear();

private:
    BootstrapSceneVo ConvertToVo() override { return _vo; }
    template <class T>
    void Set(T& field, const T& value) {
        if (field == value) return;
        field = value;
        Save();
    }
    BootstrapSceneVo _vo;
};

class BootstrapSceneSystem final : public engine::Implements<engine::IInitializable, engine::IDisposable> {
public:
    BootstrapSceneSystem(BootstrapSceneState& state, world::MapLocationLoad& mapLocationLoad,
                         world::EnterZone& enterZone, engine::Later& later)
        : _bootstrapSceneState(state), _mapLocationLoadSignal(mapLocationLoad), _enterZone(enterZone), _later(later) {}
    void Initialize() override;
    void Dispose() override;

private:
    void HandleLocationEnter(const std::string& uid) { _bootstrapSceneState.SetSceneName(uid); }
    BootstrapSceneState& _bootstrapSceneState;
    world::MapLocationLoad& _mapLocationLoadSignal;
    world::EnterZone& _enterZone;
    engine::Later& _later;
};

}  // namespace app
