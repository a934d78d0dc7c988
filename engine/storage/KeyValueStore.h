#pragma once
#include "engine/core/Signal.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine {

// The one lasting store: a text for each key. Changes are visible at once. Save only marks them: the frame's end hands
// all that is marked to a writer as one transaction, and the next frame doesn't end before that is on the disk. So Save
// may be called at every hit, and a kill loses at most the frame in which it comes.
class KeyValueStore : public Trackable {
public:
    // A damaged file is set aside under another name, never written over; the last copy takes its place.
    explicit KeyValueStore(const std::string& file);
    ~KeyValueStore();  // writes everything

    std::string Get(const std::string& key, const std::string& otherwise = "") const;  // an empty text is a value too
    void Set(const std::string& key, std::string value);
    bool Has(const std::string& key) const;
    std::vector<std::string> Keys() const;  // sorted
    void Delete(const std::string& key);
    void Clear();
    void Save();
    // From now on changes show, but don't last, save those to keys that `lasts` names; off again, all else is as before.
    void SetTrial(bool on, std::function<bool(const std::string& key)> lasts = {});
    bool IsTrial() const { return _before != nullptr; }

    // At the end of a frame in which somebody has saved, and before all is written: the last moment to add to it.
    Signal<> Saving;

    // Keeps a text that can't be read under a spare key, which it answers; the key itself is absent then.
    std::string SetAside(const std::string& key);

    // Once a run: a copy of what is on the disk, made beside it while the game goes on. Not of a save in which something
    // couldn't be read: the one before it is better.
    void KeepCopy();
    // All is as in the last copy, and the present file is set aside. False: there is none that can be read. For the
    // start, before anybody has read the store.
    bool TakeCopy();
    // The second since 1970 in which the copy was made that this save came from. 0: it came from none, or the player has
    // been told.
    std::int64_t TakenFrom = 0;

    Signal<bool> Refusing;  // true: the disk takes nothing any more, and what is saved waits; false: all of it is kept
    bool IsRefusing() const { return _refusing; }

    // For the program's loop.
    void EndFrame();
    void WriteAll();  // marked or not, and returns when it is on the disk: the app folds or ends
    void Abandon();   // as if the process had been killed: nothing more reaches the disk

private:
    void Write(bool lasting);

    struct Changes;
    class Writer;
    std::unique_ptr<Changes> _unmarked, _marked;
    struct Values;
    std::unique_ptr<Values> _values, _before;  // the latter of a trial
    std::function<bool(const std::string&)> _lasts;
    std::unique_ptr<Writer> _writer;
    bool _due = false, _writing = false, _refusing = false, _isCopied = false, _isWhole = true;
};

}  // namespace engine
