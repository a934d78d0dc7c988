#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/render/Sky.h"
#include "engine/scene/Scenes.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/world/places/LocationSettings.h"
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
    explicit RaftLocationSetter(building::NewBuildProxyBuilder& builder) : _builder(builder) {}
    void Set(const LocationSettingValue& setting) override {
        RecallManager::OnSurface = setting.RaftType == ERaftType::None;
        _builder.LoadRaft(setting.RaftType);
    }

private:
    building::NewBuildProxyBuilder& _builder;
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
