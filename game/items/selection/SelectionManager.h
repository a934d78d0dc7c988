#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

#include <functional>
#include <string>
#include <vector>

namespace items {

class CellContainer;
struct Cell;
struct IStorage;
struct PutFilterData;

// Knows which cell the player has picked, and moves what lies there. Every open window registers the storages that it
// shows, hands touches on to OnClick and OnDrag, and redraws itself when it is told.
class SelectionManager final : public engine::Implements<> {
public:
    using Storages = std::vector<IStorage*>;

    void Register(const Storages&) {}
    void RegisterLongUnlock(const Storages&) {}  // of locks: a cell may hold more than a stack
    void Unregister(const Storages&) {}
    bool IsRegistered(const std::string& /*storage*/) const { return false; }
    void Listen(engine::Callback<> /*redraw*/) {}
    void Unlisten(const engine::Callback<>& /*redraw*/) {}

    // Windows may refuse. All are asked, and only answer: what one does besides, it does on OnPut. An answer ends with
    // its owner.
    using ClickFilter = std::function<bool(const Cell*, int index, const CellContainer&)>;  // clicked or dragged there
    using DropFilter = std::function<bool(const PutFilterData&)>;
    void Filter(engine::Trackable* /*owner*/, ClickFilter) {}
    void Unfilter(engine::Trackable* /*owner*/) {}
    void PutFilter(engine::Trackable* /*owner*/, DropFilter) {}
    void PutUnfilter(engine::Trackable* /*owner*/) {}
    const engine::Stream<const PutFilterData&>& OnPut() const { return _onPut; }  // once all agree, before things move

    bool OnClick(int /*index*/, IStorage&) { return false; }  // a finger came down
    bool OnDrag(int /*index*/, IStorage&) { return false; }   // it let go there. False: nothing has moved
    void Select(int /*index*/, IStorage&) {}                  // by the game, not by the player
    void Deselect() {}
    void Refresh() {}  // nothing looks picked any more
    void Redraw() {}

    Cell* Selected() const { return nullptr; }
    const CellContainer* SelectedContainer() const { return nullptr; }
    int GetIndex() const { return -1; }  // of the picked cell
    bool IsSelectedDesctructable() const { return false; }
    const engine::Stream<Cell*>& OnSelect() const { return _onSelect; }
    const engine::Stream<>& OnDeselect() const { return _onDeselect; }

    void OnConsume() {}  // eats it
    void OnRemove() {}   // throws it away

private:
    engine::Stream<const PutFilterData&> _onPut;
    engine::Stream<Cell*> _onSelect;
    engine::Stream<> _onDeselect;
};

}  // namespace items
