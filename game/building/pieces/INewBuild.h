#pragma once
// Turns saved pieces into scene objects and back.

#include "engine/time/Value.h"
#include "game/building/pieces/NewBuildKey.h"
#include "game/building/pieces/NewConstructions.h"

#include <list>
#include <vector>

namespace engine {
class SceneObject;
}

namespace building {

struct IConstructionSource;
struct NewBuildValue;

struct BuildValue {
    NewBuildKey Key = NewBuildKey::Raft_Island;
    bool IsEnabled = false;
    bool operator==(const BuildValue&) const = default;
};

struct NewBuildFullValue {
    NewBuildValue* Value = nullptr;         // never none
    engine::SceneObject* Object = nullptr;  // none while the piece has no object
    NewConstructionTypes Type = NewConstructionTypes::Floor;
};

struct INewBuild {
    virtual ~INewBuild() = default;

    virtual const engine::Value<BuildValue>& OnBuildChanged() const = 0;  // whose pieces were last shown or hidden
    virtual void SetConstructionSource(IConstructionSource& source) = 0;
    virtual void Show(bool isShow, NewBuildKey key) = 0;

    virtual void Build(NewBuildValue value, NewBuildKey key) = 0;    // saves the piece, too
    virtual void Add(NewBuildValue& value, NewBuildKey key) = 0;     // makes the object of a saved piece
    virtual void BuildAllAtStart(NewBuildKey key) = 0;               // the same for all saved ones
    virtual void Destroy(int instanceId, NewBuildKey key) = 0;       // for good
    virtual void Remove(int instanceId, NewBuildKey key) = 0;        // only the object; its components are told
    virtual bool IsCanDestroy(int instanceId, NewBuildKey key) = 0;  // nothing would fall with it
    virtual bool IsCanReplace(int instanceId, NewBuildKey key) = 0;

    virtual std::vector<NewBuildFullValue> GetAllBuildings(NewBuildKey key, bool withoutCache = false) = 0;
    virtual std::list<NewBuildValue>& GetAll(NewBuildKey key) = 0;
};

}  // namespace building
