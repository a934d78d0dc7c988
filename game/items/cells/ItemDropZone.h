#pragma once
#include "game/items/cells/AbstractDragCell.h"

namespace items {

// A place that is no cell, where a thing can be let go all the same.
class ItemDropZone final : public engine::Component, public IEndDrag {
public:
    void Listen(engine::Callback<> onDrop) { _onDrop = std::move(onDrop); }
    void Unlisten() { _onDrop = {}; }
    void EndDrag() override { _onDrop(); }

private:
    engine::Callback<> _onDrop;
};

}  // namespace items
