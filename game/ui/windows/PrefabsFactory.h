#pragma once
#include "engine/container/Container.h"

namespace ui {

struct IWindowManager;

// Gives a scene's window managers, made when their windows open first.
class PrefabsFactory final : public engine::Implements<> {
public:
    explicit PrefabsFactory(engine::Container& container) : _container(container) {}
    template <class T>
    IWindowManager* Get() {
        return Get(engine::IdOf<T>());
    }
    IWindowManager* Get(engine::TypeId type);     // none, and a log line, when nobody has bound it
    IWindowManager* TryGet(engine::TypeId type);  // without the line

private:
    engine::Container& _container;
};

}  // namespace ui
