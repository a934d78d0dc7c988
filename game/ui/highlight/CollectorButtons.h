#pragma once
#include "engine/core/Global.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace ui {

class InteractableComponent;

// All elements on the screen that a finger can point at, in the order in which they came.
class CollectorButtons {
public:
    static void Add(InteractableComponent& component);
    static void Remove(InteractableComponent& component);
    static InteractableComponent* Get(const std::string& uid);  // the first element with this uid; null without one

private:
    static inline engine::Global<std::vector<engine::Ref<InteractableComponent>>> _components{
        std::vector<engine::Ref<InteractableComponent>>()};
};

}  // namespace ui
