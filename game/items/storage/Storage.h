#pragma once
#include "engine/core/Signal.h"
#include "game/items/storage/IStorage.h"
#include "game/items/storage/StorageJson.h"
#include "game/items/storage/StorageSettings.h"

#include <deque>
#include <vector>

namespace items {

// A storage with cells of its own.
class Storage final : public IStorage {
public:
    using Settings = StorageSettings;

    explicit Storage(const Settings& settings) : _uid(settings.Uid) { Renew(settings); }
    void Renew(const Settings& settings);  // empty, as the settings say

    const std::string& Uid() const override { return _uid; }
    int Length() const override { return static_cast<int>(_cells.size()); }
    Cell& At(int index) override { return _cells.at(static_cast<std::size_t>(index)); }
    bool Takes(int, const Item& item) override;
    void TakeOnly(std::vector<ThingClass> kinds) { _kinds = std::move(kinds); }  // all kinds, where none is told
    void Resize(int size) override { _cells.resize(static_cast<std::size_t>(size)); }

    void Listen(engine::Callback<> onChange) override { _changed.Listen(std::move(onChange)); }
    void Unlisten(const engine::Callback<>& onChange) override { _changed.Unlisten(onChange); }
    void Fire() override { _changed.Fire(); }

    const StorageJson& Saved();

private:
    const std::string _uid;
    std::deque<Cell> _cells;
    std::vector<ThingClass> _kinds;
    engine::Signal<> _changed;
    // Made anew only when a cell has changed. That is found by comparing: whoever holds a cell changes it in place.
    std::vector<std::pair<CellContent, bool>> _savedCells;
    StorageJson _saved{.U = _uid};
};

}  // namespace items
