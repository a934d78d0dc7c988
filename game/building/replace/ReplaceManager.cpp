#include "engine/container/Service.h"
#include "game/building/replace/ReplaceCondition.h"
#include "game/framework/observables/Observable.h"

namespace building {

// Owns the observable "ReplaceCondition", which tells how far he is with carrying a piece.
class ReplaceManager final : public engine::Implements<> {
public:
    explicit ReplaceManager(framework::ObserverManager& observers)
        : _condition(framework::MakeObservable<ReplaceCondition>("ReplaceCondition")) {
        observers.RegisterObservable(_condition);
    }

private:
    std::shared_ptr<framework::Observable<ReplaceCondition>> _condition;
};

}  // namespace building

SERVICE(building::ReplaceManager)
