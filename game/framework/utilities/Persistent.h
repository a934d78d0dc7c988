#pragma once
// Its object outlives scenes. When a scene brings another one, the first stays and the new one is destroyed.

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace framework {

class Persistent final : public engine::Component {
public:
    template <class T>
    static T* Get() {
        return _instance ? _instance->Object().Get<T>() : nullptr;
    }
    template <class T>
    static T* Add() {
        return _instance ? &_instance->Object().Add<T>() : nullptr;
    }
    template <class T>
    static void Remove() {
        if (T* found = Get<T>()) found->Destroy();
    }

protected:
    void Awake() override;

private:
    static inline engine::Ref<Persistent> _instance;
};

}  // namespace framework
