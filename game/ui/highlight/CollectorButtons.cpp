#include "game/ui/highlight/CollectorButtons.h"

#include "game/ui/highlight/InteractableComponent.h"

#include <algorithm>

namespace ui {

void CollectorButtons::Add(InteractableComponent& component) {
    Remove(component);
    _components->emplace_back(&component);
}
void CollectorButtons::Remove(InteractableComponent& component) {
    std::erase_if(*_components, [&](const auto& each) { return !each || each == &component; });
}
InteractableComponent* CollectorButtons::Get(const std::string& uid) {
    for (const auto& each : *_components)
        if (each && each->ComponentUid() == uid) return each.Get();
    return nullptr;
}

}  // namespace ui
