#include "game/framework/observables/Observable.h"

#include "engine/container/Service.h"

namespace framework {

ObserverManager::ObserverManager(UnloadLevel& unloadLevel) {
    unloadLevel.Listen(this, &ObserverManager::OnUnloadLevel);
}

void ObserverManager::OnUnloadLevel() {
    for (auto& [type, observables] : _entries)
        std::erase_if(observables, [](auto& named) {
            if (named.second.endsWithScene) named.second.dispose(named.second.observable.get());
            return named.second.endsWithScene;
        });
}

}  // namespace framework

SERVICE(framework::ObserverManager)
