#pragma once
#include "engine/container/Container.h"

namespace items {

class Bags;
class ContainersFactory;
struct Bag;
struct Cell;
struct IStorage;
struct Item;

// Each bag that the player has holds things of its own, in a storage that its cell names by an id. What a bag doesn't
// take can't be put into that storage by anybody.
class BagsManager final : public engine::Implements<> {
public:
    struct BagInstance {
        const Item* Bag = nullptr;
        int Id = 0;
    };

    BagsManager(ContainersFactory& containersFactory, Bags& bags)
        : _containersFactory(containersFactory), _bags(bags) {}

    IStorage* GetBagStorage(Cell& bag);  // a new bag gets one; none for what is no bag
    void Remove(Cell& bag);              // with all that lies in it

    // The bag that the player has opened.
    void Select(Cell& bag);
    void Deselect() { _current = {}; }
    const BagInstance& Current() const { return _current; }
    IStorage* GetCurrentStorage() const;
    const Bag* GetCurrentData() const;
    int GetCurrentRarity() const;
    bool TransferBetweenContainers(IStorage& from, IStorage& to);  // all that it takes. False: something stays there

private:
    ContainersFactory& _containersFactory;
    Bags& _bags;
    BagInstance _current;
};

}  // namespace items
