#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Later;
}

namespace items {

// Says for a moment that the inventory is full.
class InventoryFullHint final : public engine::Component {
public:
    void Inject(engine::Later& later) { _later = &later; }
    void Show();

private:
    void SetVisible(bool visible);
    engine::Later* _later = nullptr;
    engine::Handle _hiding;
};

}  // namespace items
