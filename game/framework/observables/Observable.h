#pragma once
// Live values under a name, by which objects of one scene meet that don't know each other ("ScreenState"). Readers and
// writers may come in any order. Unlike engine::Value, these tell everybody also when nothing changed.

#include "engine/container/Container.h"
#include "game/framework/scenes/UnloadLevel.h"

#include <memory>
#include <string>
#include <typeindex>
#include <unordered_map>

namespace framework {

template <class T>
class Observable final : public engine::Trackable {
public:
    Observable(std::string uid, bool disposeInNewScene) : DisposeInNewScene(disposeInNewScene), _uid(std::move(uid)) {}

    const std::string& Uid() const { return _uid; }
    const T& Value() const { return _value; }
    engine::Signal<T> Update;
    const bool DisposeInNewScene;  // when registered, it ends with the scene

    void SetValue(T value) {
        _value = std::move(value);
        if constexpr (requires { _value == nullptr; })
            if (_value == nullptr) return;  // no object tells nobody
        Update.Fire(_value);
    }
    void Dispose() { Update.Clear(); }  // the last value stays

private:
    const std::string _uid;
    T _value{};
};

// What readers hold: they listen, but can't set.
template <class T>
using IObserverLite = const Observable<T>;

template <class T>
std::shared_ptr<Observable<T>> MakeObservable(std::string uid, bool disposeInNewScene = true) {
    return std::make_shared<Observable<T>>(std::move(uid), disposeInNewScene);
}

class ObserverManager final : public engine::Implements<> {
public:
    explicit ObserverManager(UnloadLevel& unloadLevel);

    // What is registered under the name, made when nothing is.
    template <class T>
    std::shared_ptr<IObserverLite<T>> GetObserver(const std::string& uid) {
        auto observable = MakeObservable<T>(uid);
        RegisterObservable(observable);
        return observable;
    }
    // A name that is taken already stays with its owner: the caller gets that one in place of his own.
    template <class T>
    void RegisterObservable(std::shared_ptr<Observable<T>>& observable) {
        Entry& entry = _entries[typeid(T)][observable->Uid()];
        if (entry.observable) {
            observable = std::static_pointer_cast<Observable<T>>(entry.observable);
            return;
        }
        entry = {observable, observable->DisposeInNewScene,
                 [](void* one) { static_cast<Observable<T>*>(one)->Dispose(); }};
    }

private:
    struct Entry {
        std::shared_ptr<void> observable;
        bool endsWithScene = true;
        void (*dispose)(void*) = nullptr;
    };
    void OnUnloadLevel();
    std::unordered_map<std::type_index, std::unordered_map<std::string, Entry>> _entries;
};

}  // namespace framework
