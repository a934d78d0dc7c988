#pragma once
// Points that give a thing after some blows of one kind of tool, and are full again after a while. No tool strikes them
// yet: the land has nodes.

#include "engine/scene/Component.h"
#include "game/framework/routines/Stepables.h"
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace engine {
class Clock;
class Random;
}  // namespace engine
namespace items {
class Items;
class StackContainer;
}  // namespace items

namespace loot {

struct InteractionEnable;
class ResourcesManager;

class ResourcesDataBase final : public engine::Trackable {
public:
    struct Resource {
        std::string Uid, Item;
        items::ThingUse Types = items::ThingUse::None;  // the tool
        int Min = 1, Max = 4;
        int Refresh = 240;  // seconds
        int Health = 10;    // blows
        FIELDS(Uid, Item, Types, Min, Max, Refresh, Health)
    };
    FIELDS(_resources)
    const Resource* Find(const std::string& uid) const;

private:
    std::vector<Resource> _resources;
};

class ResourcesId final : public engine::Component {
public:
    FIELDS(Resource, Full, Empty)
    std::string Resource;  // its row
    engine::Ref<engine::SceneObject> Full, Empty;
    void Inject(ResourcesManager* manager);
    void Show(bool isFull);
};

class ResourcesManager final : public engine::Implements<framework::IStepable> {
public:
    ResourcesManager(ResourcesDataBase& table, items::StackContainer* container, items::Items& items,
                     engine::Clock& clock, engine::Random& random)
        : _table(table), _container(container), _items(items), _clock(clock), _random(random) {}
    void Register(ResourcesId& point) { _points.push_back({&point}); }
    void Take(ResourcesId& point, items::ThingUse use);  // one blow
    bool IsPaused() const override { return false; }
    void Step() override;

private:
    struct ResourceInstance {
        engine::Ref<ResourcesId> Point;
        double Time = -1;  // when it is full again
        int Blows = 0;
    };
    ResourcesDataBase& _table;
    items::StackContainer* _container;
    items::Items& _items;
    engine::Clock& _clock;
    engine::Random& _random;
    std::vector<ResourceInstance> _points;
    int _step = 0;
};

// Bursts a crate, and something else appears there.
class Explosion final : public engine::Component {
public:
    void Inject(InteractionEnable* interactionEnable, engine::Random* random) {
        _interactionEnable = interactionEnable, _random = random;
    }
    void Describe(engine::Fields&) {}
    OPERATIONS(Boom)
    void Boom();

private:
    InteractionEnable* _interactionEnable = nullptr;
    engine::Random* _random = nullptr;
};

}  // namespace loot
