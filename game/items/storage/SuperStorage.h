#pragma once
#include "game/items/storage/IStorage.h"

#include <vector>

namespace items {

// Several storages as one row. It reads them live: whatever happens to one shows here.
class SuperStorage final : public IStorage {
public:
    explicit SuperStorage(std::string uid, const std::vector<IStorage*>& containers = {});

    void Add(IStorage& storage);  // throws for a joined one
    void Remove(const IStorage& storage);
    void Set(const std::vector<IStorage*>& containers);
    const std::vector<IStorage*>& Containers() const { return _containers; }
    IStorage* Owner(int& index) const;  // of a joined index, which becomes its own; none beyond the last cell
    std::string ExactUid(int index) const;

    const std::string& Uid() const override { return _uid; }
    int Length() const override;
    Cell& At(int index) override;
    bool Takes(int index, const Item& item) override;
    void Resize(int) override {}  // each has its own size

    // These reach the storages that it has at the time of the call.
    void Listen(engine::Callback<> onChange) override;
    void Unlisten(const engine::Callback<>& onChange) override;
    void Fire() override;

private:
    const std::string _uid;
    std::vector<IStorage*> _containers;
};

}  // namespace items
