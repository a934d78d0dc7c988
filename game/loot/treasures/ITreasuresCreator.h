#pragma once
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace loot {

class TreasurePlace;

// Lays treasures out, and takes them away.
struct ITreasuresCreator {
    virtual ~ITreasuresCreator() = default;
    virtual void CreateOnLocation(const std::string& location, engine::SceneObject& root) = 0;
    virtual void CreateOnCurrentLocation() = 0;
    virtual engine::SceneObject* CreateInPlace(const std::string& location, TreasurePlace& place) = 0;
    virtual engine::SceneObject* CreateInPlace(const std::string& templateName, const std::string& location,
                                               TreasurePlace& place) = 0;
    virtual void Destroy() = 0;
    virtual void ReNew() = 0;
    virtual void Stop() = 0;
    virtual std::vector<engine::SceneObject*> GetLastCreated() const = 0;
};

// How many the player carries.
struct ITreasuresCollector {
    virtual ~ITreasuresCollector() = default;
    virtual int GetCurrentCollected() const = 0;
    virtual void Add() = 0;
    virtual void Init() = 0;  // from none, with the first bound
};

// How many the sanctuary holds.
struct ITreasureReceiver {
    virtual ~ITreasureReceiver() = default;
    virtual int GetReceived() const = 0;
    virtual int GetMax() const = 0;
    virtual void Add() = 0;
};

}  // namespace loot
