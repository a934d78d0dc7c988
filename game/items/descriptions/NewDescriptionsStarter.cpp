#include "game/items/descriptions/NewDescriptionsStarter.h"

#include "engine/container/Service.h"
#include "game/items/descriptions/NewDescriptionsSignal.h"

namespace items {

NewDescriptionsStarter::NewDescriptionsStarter(engine::All<IDescriptionHandler> handlers, NewDescriptionsSignal& signal)
    : _handlers(std::move(handlers)) {
    signal.Listen(this, &NewDescriptionsStarter::OnStart);
}
void NewDescriptionsStarter::OnStart(engine::SceneObject* element, ClickType type) {
    for (IDescriptionHandler* each : _handlers)
        if (element && each->Check(*element)) return each->Act(*element, type);
}

}  // namespace items

SERVICE(items::NewDescriptionsStarter)
