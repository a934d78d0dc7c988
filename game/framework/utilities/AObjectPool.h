#pragma once
#include "engine/core/OrderedMap.h"
#include "engine/scene/SceneObject.h"

namespace framework {

// Holds components by a key, which each kind of pool reads from them. One whose object is destroyed leaves by itself.
template <class Key, class T>
class AObjectPool : public engine::Trackable {
public:
    using Objects = engine::OrderedSet<engine::Ref<T>>;
    virtual ~AObjectPool() = default;

    virtual void Add(T& component) {
        const Key key = GetKey(component);  // it may have another one at its end
        const engine::Ref<T> one(&component);
        _keyToObjects[key].insert(one);
        component.Object().Destroyed().Listen(this, [this, key, one] { Take(key, one); });
    }
    virtual void AddFrom(engine::SceneObject& object) {
        for (T* component : object.GetAllBelow<T>(engine::Inactive::Include)) Add(*component);
    }
    virtual void Remove(T& component) {
        for (auto& [key, objects] : _keyToObjects) objects.erase(engine::Ref<T>(&component));
    }
    virtual void Clear() { _keyToObjects.clear(); }
    virtual const engine::OrderedMap<Key, Objects>& GetAll() const { return _keyToObjects; }
    virtual const Objects* TryGetObjects(const Key& key) const {
        const auto found = _keyToObjects.find(key);
        return found == _keyToObjects.end() ? nullptr : &found->second;
    }
    virtual Key GetKey(const T& component) const = 0;

private:
    void Take(const Key& key, const engine::Ref<T>& gone) {
        if (const auto found = _keyToObjects.find(key); found != _keyToObjects.end()) found->second.erase(gone);
    }
    engine::OrderedMap<Key, Objects> _keyToObjects;
};

}  // namespace framework
