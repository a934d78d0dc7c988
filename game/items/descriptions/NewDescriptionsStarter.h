#pragma once
#include "engine/container/Requests.h"

namespace engine {
class SceneObject;
}

namespace items {

struct NewDescriptionsSignal;
enum class ClickType;

// Knows one kind of element that shows things.
struct IDescriptionHandler {
    virtual ~IDescriptionHandler() = default;
    virtual bool Check(engine::SceneObject& element) = 0;
    virtual void Act(engine::SceneObject& element, ClickType type) = 0;
};

// Hands a tap on to the first who knows what was tapped.
class NewDescriptionsStarter final : public engine::Implements<> {
public:
    NewDescriptionsStarter(engine::All<IDescriptionHandler> handlers, NewDescriptionsSignal& signal);

private:
    void OnStart(engine::SceneObject* element, ClickType type);
    const std::vector<IDescriptionHandler*> _handlers;
};

}  // namespace items
