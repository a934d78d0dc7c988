#include "game/items/storage/IStorage.h"

#include <algorithm>

namespace items {

Cell& CellRange::Iterator::operator*() const { return _storage->At(_index); }
std::size_t CellRange::size() const { return static_cast<std::size_t>(_storage.Length()); }
Cell& CellRange::operator[](std::size_t index) const { return _storage.At(static_cast<int>(index)); }

Cell* IStorage::Selected() {
    for (Cell& cell : Cells())
        if (cell.Selected) return &cell;
    return nullptr;
}
Cell* IStorage::Find(const ThingType& thing) {
    for (Cell& cell : Cells())
        if (cell.Contains(thing)) return &cell;
    return nullptr;
}
int IStorage::GetIndex(const Cell& cell) {
    for (int i = 0; i < Length(); ++i)
        if (&At(i) == &cell) return i;
    return -1;
}
int IStorage::Pieces() {
    int sum = 0;
    for (const Cell& cell : Cells()) sum += cell.Thing ? cell.Quantity : 0;
    return sum;
}
bool IStorage::IsEmpty() {
    for (Cell& cell : Cells()) {
        if (cell.Thing) return false;
        if (cell.IsBlocked()) return true;
    }
    return true;
}
void IStorage::Clear(bool hardReset) {
    for (Cell& cell : Cells())
        if (hardReset || (cell.Thing && cell.Thing->CanBeLost())) cell.Reset();
}
int IStorage::CountUnblocked() {
    const CellRange cells = Cells();
    return static_cast<int>(std::count_if(cells.begin(), cells.end(), [](Cell& cell) { return !cell.IsBlocked(); }));
}
void IStorage::UnBlockTo(int size) {
    for (int i = 0; i < std::min(size, Length()); ++i) At(i).SetBlocked(false);
}
void IStorage::BlockTo(int size) {
    for (int i = std::max(size, 0); i < Length(); ++i) At(i).SetBlocked(true);
}

}  // namespace items
