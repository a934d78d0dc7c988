#pragma once
#include "game/items/storage/Cell.h"

#include <cstddef>
#include <iterator>
#include <string>

namespace items {

struct IStorage;

// The cells of a storage in order: for (Cell& cell : storage.Cells()).
class CellRange {
public:
    class Iterator {
    public:
        using iterator_category = std::forward_iterator_tag;
        using value_type = Cell;
        using difference_type = std::ptrdiff_t;
        using pointer = Cell*;
        using reference = Cell&;
        Iterator() = default;
        Iterator(IStorage& storage, int index) : _storage(&storage), _index(index) {}
        Cell& operator*() const;
        Cell* operator->() const { return &**this; }
        Iterator& operator++() { return ++_index, *this; }
        Iterator operator++(int) { return {*_storage, _index++}; }
        bool operator==(const Iterator&) const = default;

    private:
        IStorage* _storage = nullptr;
        int _index = 0;
    };

    explicit CellRange(IStorage& storage) : _storage(storage) {}
    Iterator begin() const { return {_storage, 0}; }
    Iterator end() const { return {_storage, static_cast<int>(size())}; }
    std::size_t size() const;
    Cell& operator[](std::size_t index) const;

private:
    IStorage& _storage;
};

// A row of cells.
struct IStorage : engine::Trackable {
    virtual ~IStorage() = default;
    virtual const std::string& Uid() const = 0;
    virtual int Length() const = 0;
    virtual Cell& At(int index) = 0;
    virtual bool Takes(int index, const Item& item) = 0;  // a bag isn't for everything
    virtual void Resize(int size) = 0;                    // what lies in the cells beyond is lost

    // Whoever changes cells calls Fire.
    virtual void Listen(engine::Callback<> onChange) = 0;
    virtual void Unlisten(const engine::Callback<>& onChange) = 0;
    virtual void Fire() = 0;

    CellRange Cells() { return CellRange(*this); }
    Cell* Selected();
    Cell* Find(const ThingType& thing);
    int GetIndex(const Cell& cell);      // -1 for another storage's
    int Pieces();                        // of all kinds together
    bool IsEmpty();                      // up to the first blocked cell
    void Clear(bool hardReset = false);  // else only what can be lost
    int CountUnblocked();
    void UnBlockTo(int size);  // opens the first cells
    void BlockTo(int size);    // and closes those after them
};

}  // namespace items
