#pragma once
#include "engine/core/Signal.h"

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
    // Lays some out in a place, once the player has ever taken one; those that he takes don't come back until ReNew.
    virtual void CreateOnLocation(const std::string& location, engine::SceneObject& root) = 0;
    virtual void CreateOnCurrentLocation() = 0;
    // For quests: lays one just there.
    virtual engine::SceneObject* CreateInPlace(const std::string& location, TreasurePlace& place) = 0;
    virtual engine::SceneObject* CreateInPlace(const std::string& templateName, const std::string& location,
                                               TreasurePlace& place) = 0;
    virtual void Destroy() = 0;  // all of them: the place goes
    virtual void ReNew() = 0;
    virtual void Stop() = 0;  // no more on places; what a quest has laid out stays
    virtual std::vector<engine::SceneObject*> GetLastCreated() const = 0;  // on a place
};

// How many treasures the player carries, and how many he can.
struct ITreasuresCollector {
    virtual ~ITreasuresCollector() = default;
    virtual void MakeRoom() = 0;  // the first bound again, or a higher one: he can carry one more
    virtual const engine::Signal<int /*carried*/, int /*bound*/>& OnChange() const = 0;
    virtual int GetCurrentCollected() const = 0;
    virtual int GetCurrentMax() const = 0;
    virtual void TakeCollected(int count) = 0;  // and the bound sinks by as many
    virtual void Add() = 0;                     // up to the bound
};

// How many treasures the sanctuary holds.
struct ITreasureReceiver {
    virtual ~ITreasureReceiver() = default;
    virtual int GetReceived() const = 0;
    virtual int GetMax() const = 0;
    virtual void Add() = 0;
    virtual void Take() = 0;  // what he carries
    virtual void Reset() = 0;
};

}  // namespace loot
