#pragma once
// A feature's record, which is there again at the next start. Its owner asks for it like for a service:
//
//     struct Slots {
//         int Bought = 0;
//         FIELDS(Bought)
//         bool operator==(const Slots&) const = default;
//     };
//
//     struct ProcessesManagerNeeds {
//         using FromContainer = void;
//         app::SavedRecord<Slots, "process.slots"> _slots;     ++_slots->Bought;  _slots.Save();
//         ...
//
// It is changed in place. At the end of a frame in which anybody has saved, the snapshot writes what has changed: Save
// keeps it together with all that was exchanged for it. A new game begins with a new one. A vector is kept in the
// store's form for lists.

#include "engine/container/Requests.h"
#include "game/app/save/Snapshot.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/IDataService.h"

#include <memory>

namespace app {

template <class T, engine::Literal Key>
class SavedRecord final {
public:
    using FromContainer = void;
    explicit SavedRecord(engine::Container& container)
        : SavedRecord(container.Resolve<framework::IDataService>(), container.Resolve<Snapshot>(),
                      container.Resolve<framework::GameWiped>()) {}
    SavedRecord(framework::IDataService& store, Snapshot& snapshot, framework::GameWiped& gameWiped)
        : _kept(std::make_shared<Kept>(store)) {
        _kept->Load();
        snapshot.Listen(_kept.get(), &Kept::Write);
        gameWiped.Listen(_kept.get(), &Kept::Load);
    }

    T& operator*() const { return _kept->value; }
    T* operator->() const { return &_kept->value; }
    void Save() const { _kept->store.Save(); }
    void Load() const { _kept->Load(); }  // anew, after somebody has changed the stored one

private:
    struct Kept : engine::Trackable {
        static constexpr bool isList = requires(T list) { list.push_back({}); };
        explicit Kept(framework::IDataService& in) : store(in) {}
        void Load() {
            if constexpr (isList)
                value = store.GetList<typename T::value_type>(Key.value).value_or(T());
            else
                value = store.GetObject(Key.value, T());
            written = value;
        }
        void Write() {
            if (value == written) return;
            if constexpr (isList)
                store.SetList(Key.value, value);
            else
                store.SetObject(Key.value, value);
            written = value;
        }
        framework::IDataService& store;
        T value{}, written{};
    };
    std::shared_ptr<Kept> _kept;  // shared by all copies: a struct of needs is copied
};

}  // namespace app
