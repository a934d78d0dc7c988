#pragma once
#include "engine/container/Requests.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"

#include <cstdint>

namespace app {
class ResourceManager;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Clock;
class Physics;
class Random;
class SceneObject;
}  // namespace engine
namespace loot {
class DropContainerComponent;
class DropContainerManager;
}  // namespace loot
namespace world {
struct ILocationInteractionsProxy;
struct MapLocationCreated;
}  // namespace world

namespace player {

class DeathController;

struct CreateDropFromPlayer : engine::Signal<const items::ItemsForAdd&> {};  // what he leaves behind where he died

struct DropManSaveValue {
    std::string locationUid;
    engine::Vector3 Position;
    std::int64_t CreateTime = 0;  // local ticks
    int Pose = 1;                 // 1 to 3
    float Angle = 0;
    std::vector<items::ItemForAdd> Items;  // none: there is no body
    FIELDS(locationUid, Position, CreateTime, Pose, Angle, Items)
    bool operator==(const DropManSaveValue& other) const { return engine::ToJson(*this) == engine::ToJson(other); }
};

struct DropManCreatorNeeds {
    using FromContainer = void;
    CreateDropFromPlayer& _createDropFromPlayer;
    world::MapLocationCreated& _mapLocationCreated;
    engine::Lazy<DeathController> _death;
    engine::Lazy<loot::DropContainerManager> _dropContainerManager;
    world::ILocationInteractionsProxy& _locationInteractionsProxy;
    app::ResourceManager& _resources;
    app::ExtraSettings& _extraSettings;
    engine::Clock& _clock;
    engine::Physics& _physics;
    engine::Random& _random;
    app::Snapshot& _snapshot;
    app::SavedRecord<DropManSaveValue, "drop.map.value"> _saved;
};

// The body that the player left behind, with his things. It lies in its place until it is emptied or its time is over.
class DropManCreator final : public engine::Implements<>, DropManCreatorNeeds {
public:
    explicit DropManCreator(DropManCreatorNeeds needs);
    loot::DropContainerComponent* Get() const { return _current.Get(); }
    void ChangeDrop(const std::string& container, items::IStorage& left);  // a window closed; only the body's counts

private:
    void Create(const items::ItemsForAdd& things);
    void Load(const std::string& location, engine::SceneObject& root);
    void Forget();
    engine::Ref<loot::DropContainerComponent> _current;
};

}  // namespace player
