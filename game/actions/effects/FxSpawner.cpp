#include "game/actions/effects/FxSpawner.h"

#include "engine/audio/AudioSource.h"
#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/effects/FxDatabase.h"
#include "game/app/assets/ResourceManager.h"

namespace actions {

FxSpawner::FxSpawner(FxDatabase& database, engine::World& world, engine::Random& random)
    : _database(database), _world(world), _random(random), _parent(&world.Make("FX")) {}

void FxSpawner::Spawn(const std::string& name, engine::Vector3 position, engine::Quaternion rotation) {
    Sound(name, Make(name, position, rotation, nullptr));
}
void FxSpawner::Spawn(const std::string& name, engine::Transform& place) {
    Sound(name, Make(name, place.Position(), place.Rotation(), &place));
}
void FxSpawner::SpawnGraphicFx(const std::string& name, engine::Vector3 position) { Make(name, position, {}, nullptr); }

engine::SceneObject* FxSpawner::Make(const std::string& name, engine::Vector3 position, engine::Quaternion rotation,
                                     engine::Transform* parent) {
    constexpr float seconds = 5;
    const FxData* data = _database.Get(name);
    const auto particles =
        data && !data->Particles.empty()
            ? _world.Get<engine::Resources>().Get<engine::Template>("Effects/" + _random.Pick(data->Particles))
            : nullptr;
    if (!particles) return engine::LogError("no effect \"" + name + "\""), nullptr;
    engine::SceneObject& effect = engine::Instantiate(
        particles->Object(),
        {.Parent = parent ? &parent->Object() : _parent.Get(), .Position = position, .Rotation = rotation});
    effect.Destroy(seconds);
    return &effect;
}
void FxSpawner::Sound(const std::string& name, engine::SceneObject* effect) {
    const FxData* data = effect ? _database.Get(name) : nullptr;
    if (!data || data->Clips.empty()) return;
    auto& source = effect->GetOrAdd<engine::AudioSource>();
    source.SetInWorld(true);
    source.PlayOnce(_world.Get<app::ResourceManager>().GetAsset<engine::AudioClip>(app::ResourceFolders::Sounds,
                                                                                   _random.Pick(data->Clips)));
}

}  // namespace actions

SERVICE(actions::FxSpawner)
