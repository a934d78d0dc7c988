#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/render/Sky.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/LocationSettings.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/LightService.h"

namespace world {

class FogLocationSettingSetter final : public engine::Implements<ILocationSettingSetter> {
public:
    explicit FogLocationSettingSetter(engine::Scenes& scenes) : _world(scenes.GetWorld()) {}
    void Set(const LocationSettingValue& setting) override {
        if (engine::SceneObject* eyes = _world.FindTagged("MainCamera"))
            if (auto* camera = eyes->Get<engine::Camera>()) camera->SetFar(setting.FogValue.VisionRange);
        _world.Get<engine::Sky>().SetFogEnd(setting.FogValue.FogEnd);
    }

private:
    engine::World& _world;
};

class RaftLocationSetter final : public engine::Implements<ILocationSettingSetter> {
public:
    RaftLocationSetter(building::NewBuildProxyBuilder& builder, FlyView& raft, actions::Movement& player,
                       PlayerPositionOnRaft& onRaft)
        : _builder(builder), _raft(raft), _player(player), _onRaft(onRaft) {}
    void Set(const LocationSettingValue& setting) override {
        RecallManager::OnSurface = setting.RaftType == ERaftType::None;
        const ERaftType before = _raft.ActiveRaft();
        _builder.LoadRaft(setting.RaftType);
        // Where the skiff has a floor, the home raft may have none.
        const bool isAboard = _player.GetTransform().Parent() == &_raft.GetTransform();
        if (isAboard && _raft.ActiveRaft() != before) _onRaft.SetOnFreePosition();
    }

private:
    building::NewBuildProxyBuilder& _builder;
    FlyView& _raft;
    actions::Movement& _player;
    PlayerPositionOnRaft& _onRaft;
};

class ActiveSceneSetter final : public engine::Implements<ILocationSettingSetter> {
public:
    explicit ActiveSceneSetter(engine::Scenes& scenes) : _scenes(scenes) {}
    void Set(const LocationSettingValue& setting) override {
        if (engine::Scene* scene = _scenes.Find(setting.IsActive ? setting.Uid : "Game")) _scenes.SetActive(*scene);
    }

private:
    engine::Scenes& _scenes;
};

class LocationLightSetter final : public engine::Implements<ILocationSettingSetter> {
public:
    explicit LocationLightSetter(LightService& light) : _light(light) {}
    void Set(const LocationSettingValue& setting) override { _light.SetLocationLight(setting.IsActive); }

private:
    LightService& _light;
};

}  // namespace world

SERVICE(world::FogLocationSettingSetter)
SERVICE(world::RaftLocationSetter)
SERVICE(world::ActiveSceneSetter)
SERVICE(world::LocationLightSetter)
