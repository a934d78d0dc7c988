#pragma once
#include "engine/container/Requests.h"
#include "engine/time/Value.h"
#include "game/items/giving/CreditedItems.h"

#include <algorithm>
#include <functional>
#include <list>
#include <string>
#include <vector>

namespace app {
struct ItemCrafted;
struct ItemsRefresh;
struct PutInBelt;
struct StatisticsAdd;
}  // namespace app
namespace framework {
struct IDataService;
struct PlaySoundSignal;
}  // namespace framework
namespace loot {
class DropContainerManager;
}

namespace items {

class BagsManager;
class CellContainer;
class Consumator;
class ContainersFactory;
struct Cell;
struct IStorage;
struct PutFilterData;

struct SelectionManagerNeeds {
    using FromContainer = void;
    ContainersFactory& _factory;
    Consumator& _consumator;
    BagsManager& _bagsManager;
    CreditedItems _creditedItems;
    engine::Lazy<loot::DropContainerManager> _containerManager;
    framework::IDataService& _dataService;
    app::StatisticsAdd& _statisticsAdd;
    app::ItemsRefresh& _itemsRefresh;
    app::ItemCrafted& _itemCrafted;
    app::PutInBelt& _putInBelt;
    framework::PlaySoundSignal& _playSound;
};

// Knows which cell the player has picked, and moves what lies there. Every open window registers the storages that it
// shows, hands touches on to OnClick and OnDrag, and redraws itself when it is told. What was picked is forgotten when
// its storage is shown no more.
class SelectionManager final : public engine::Implements<>, SelectionManagerNeeds {
public:
    using Storages = std::vector<IStorage*>;

    explicit SelectionManager(SelectionManagerNeeds needs);
    ~SelectionManager();

    void Register(const Storages& storages);
    void RegisterLongUnlock(const Storages& storages);  // of locks: a cell may hold more than a stack
    void Unregister(const Storages& storages);
    bool IsRegistered(const std::string& storage) const { return Find(storage) != nullptr; }
    void Listen(engine::Callback<> redraw) { _redraw.Listen(std::move(redraw)); }
    void Unlisten(const engine::Callback<>& redraw) { _redraw.Unlisten(redraw); }

    // Windows may refuse a click or a drop. All filters are asked, and only answer: what a window does besides, it does
    // on OnPut. A filter ends with its owner.
    using ClickFilter = std::function<bool(const Cell*, int index, const CellContainer&)>;  // clicked or dragged there
    using DropFilter = std::function<bool(const PutFilterData&)>;
    void Filter(engine::Trackable* owner, ClickFilter filter) { _filters.push_back({owner, std::move(filter)}); }
    void Unfilter(engine::Trackable* owner) { Forget(_filters, owner); }
    void PutFilter(engine::Trackable* owner, DropFilter filter) { _putFilters.push_back({owner, std::move(filter)}); }
    void PutUnfilter(engine::Trackable* owner) { Forget(_putFilters, owner); }
    static bool GoesInto(const Item& thing, const Cell& target);  // into a bag: nothing comes back in exchange
    const engine::Stream<const PutFilterData&>& OnPut() const { return _onPut; }  // once all agree, before things move

    bool OnClick(int index, IStorage& storage);  // a finger came down
    bool OnDrag(int index, IStorage& storage);   // it let go there. False: nothing has moved
    void Select(int index, IStorage& storage);   // by the game, not by the player
    void Deselect();
    void Refresh();  // nothing looks picked any more
    void Redraw() { _redraw.Fire(); }

    Cell* Selected() const { return SelectedContainer() ? _selected.Get() : nullptr; }
    const CellContainer* SelectedContainer() const;
    int GetIndex() const;  // of the picked cell
    bool IsSelectedDesctructable() const;
    const engine::Stream<Cell*>& OnSelect() const { return _onSelect; }
    const engine::Stream<>& OnDeselect() const { return _onDeselect; }

    bool OnConsume() { return Consume(Selected()); }  // eats it
    bool Consume(Cell* cell);                         // false: nothing was eaten
    void OnRemove();                                  // throws it away
    int FindFree(IStorage& storage) const;            // where more of the picked thing could lie; -1 without a place
    void Changed(IStorage& storage);                  // somebody else has moved something in that storage
    void AllMoved(IStorage& storage, bool any);       // many things at once, with a sound; false: none has found room

private:
    template <class F>
    struct Answer {
        engine::Ref<engine::Trackable> owner;
        F ask;
    };
    template <class F>
    static void Forget(std::vector<Answer<F>>& answers, engine::Trackable* owner) {
        std::erase_if(answers, [&](const auto& each) { return !each.owner || each.owner == owner; });
    }
    template <class F, class... A>
    static bool AllAgree(const std::vector<Answer<F>>& answers, const A&... question) {
        return std::ranges::all_of(answers, [&](const auto& each) { return !each.owner || each.ask(question...); });
    }

    const CellContainer* Find(const std::string& storage) const;
    bool Choose(int index, IStorage& storage);
    void Pick(int index, const CellContainer& container);
    bool Refuse();  // and says so
    bool Move(PutFilterData& drop);
    bool Credit(Cell& cell);
    bool PutInBag(PutFilterData& drop);
    void OnPutInBelt(int from, IStorage& fromStorage, int to, IStorage& toStorage);

    std::list<CellContainer> _containers;
    std::vector<Answer<ClickFilter>> _filters;
    std::vector<Answer<DropFilter>> _putFilters;
    engine::Stream<> _redraw;
    engine::Ref<Cell> _selected;
    std::string _selectedStorage;
    engine::Stream<const PutFilterData&> _onPut;
    engine::Stream<Cell*> _onSelect;
    engine::Stream<> _onDeselect;
};

}  // namespace items
