#include "game/items/storage/SuperStorage.h"

#include <algorithm>
#include <stdexcept>

namespace items {

SuperStorage::SuperStorage(std::string uid, const std::vector<IStorage*>& containers) : _uid(std::move(uid)) {
    Set(containers);
}

void SuperStorage::Add(IStorage& storage) {
    if (&storage == this) throw std::invalid_argument("Circular dependency.");
    if (dynamic_cast<SuperStorage*>(&storage))
        throw std::invalid_argument("Do not put any SuperContainer into SuperContainers!");
    _containers.push_back(&storage);
}
void SuperStorage::Remove(const IStorage& storage) { std::erase(_containers, &storage); }
void SuperStorage::Set(const std::vector<IStorage*>& containers) {
    _containers.clear();
    for (IStorage* each : containers) Add(*each);
}

IStorage* SuperStorage::Owner(int& index) const {
    for (IStorage* each : _containers) {
        if (index < each->Length()) return each;
        index -= each->Length();
    }
    return nullptr;
}
std::string SuperStorage::ExactUid(int index) const {
    const IStorage* owner = Owner(index);
    return owner ? owner->Uid() : "";
}
int SuperStorage::Length() const {
    int length = 0;
    for (const IStorage* each : _containers) length += each->Length();
    return length;
}
Cell& SuperStorage::At(int index) {
    IStorage* owner = Owner(index);
    if (!owner) throw std::out_of_range(_uid + " has no such cell");
    return owner->At(index);
}
bool SuperStorage::Takes(int index, const Item& item) {
    IStorage* owner = Owner(index);
    return owner && owner->Takes(index, item);
}

void SuperStorage::Listen(engine::Callback<> onChange) {
    for (IStorage* each : _containers) each->Listen(onChange);
}
void SuperStorage::Unlisten(const engine::Callback<>& onChange) {
    for (IStorage* each : _containers) each->Unlisten(onChange);
}
void SuperStorage::Fire() {
    for (IStorage* each : _containers) each->Fire();
}

}  // namespace items
