#pragma once
#include "game/items/storage/IStorage.h"

#include <memory>

namespace items {

class Items;

// A view of one storage that knows what items are. It is cheap to copy, and shows what lies there now.
class AbstractContainer : public engine::Trackable {
public:
    AbstractContainer(IStorage& storage, const Items& database)  // the storage belongs to somebody else
        : AbstractContainer(std::shared_ptr<IStorage>(std::shared_ptr<void>(), &storage), database) {}
    AbstractContainer(std::shared_ptr<IStorage> storage, const Items& database)
        : _storage(std::move(storage)), _database(&database) {}

    IStorage& Storage() const { return *_storage; }
    const Items& Database() const { return *_database; }
    CellRange Cells() const { return _storage->Cells(); }
    Cell* Selected() const { return _storage->Selected(); }

    bool Contains(const ThingType& thing) const { return _storage->Find(thing) != nullptr; }
    bool ContainsUnbrokenThingUse(ThingUse use) const;
    bool ContainsUnbrokenThingUse(const ThingType& thing) const;

    int Empty() const;  // the first free cell; -1 without one
    bool Full() const { return Empty() < 0; }
    void Clear() const { _storage->Clear(false); }  // what can be lost
    void ClearAll() const { _storage->Clear(true); }
    void Deselect() const;
    void Listen(engine::Callback<> onChange) const { _storage->Listen(std::move(onChange)); }
    void Unlisten(const engine::Callback<>& onChange) const { _storage->Unlisten(onChange); }

protected:
    template <class F>
    int IndexOf(F matches) const {  // the first; -1 without one
        int index = 0;
        for (Cell& cell : Cells()) {
            if (matches(cell)) return index;
            ++index;
        }
        return -1;
    }
    Cell* At(int index) const { return index < 0 || index >= _storage->Length() ? nullptr : &_storage->At(index); }

    std::shared_ptr<IStorage> _storage;
    const Items* _database;
};

// A part of a storage.
class SubContainer final : public AbstractContainer {
public:
    SubContainer(IStorage& storage, const Items& database, int start, int end)
        : AbstractContainer(storage, database), _start(start), _end(end) {}
    explicit SubContainer(const AbstractContainer& whole)
        : AbstractContainer(whole), _start(0), _end(whole.Storage().Length()) {}
    int Start() const { return _start; }
    int End() const { return _end; }  // the first that isn't part of it
    int Length() const { return _end - _start; }

private:
    int _start, _end;
};

}  // namespace items
