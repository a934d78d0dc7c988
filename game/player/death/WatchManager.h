/*
 * Keeps two saved counters, one of the watches a player owns and one of the videos he has already
 * used. Each sits in a record of its own under its own key, and the methods that change a counter
 * save it at once. The keys tie the counters to existing saves, so changing one loses the stored
 * number.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

namespace player {

class StartIngridients;

struct SavedWatches {
    int Count = -1;  // nobody has got or used one yet
    void DescribeValue(engine::Fields& fields) { fields.Value(Count); }
    bool operator==(const SavedWatches&) const = default;
};
struct SavedVideos {
    int Count = 0;
    void DescribeValue(engine::Fields& fields) { fields.Value(Count); }
    bool operator==(const SavedVideos&) const = default;
};

// Watches: each brings a dead player back once.
class WatchManager final : public engine::Implements<> {
public:
    static constexpr int WATCH_FOR_RESURRECTION = 1;
    WatchManager(StartIngridients& startIngridients, app::SavedRecord<SavedWatches, "what.the.shit"> saved);
    int Watch() const { return _saved->Count; }
    bool IsWatchEnough() const { return Watch() > 0; }
    // Doesn't check the count, so ask IsWatchEnough first: from 0 this would store -1, which the
    // constructor takes for a new player.
    void GetWatchForResurrection() { Add(-WATCH_FOR_RESURRECTION); }
    void Add(int amount);

private:
    const app::SavedRecord<SavedWatches, "what.the.shit"> _saved;
};

// The first two returns and watches may be had for videos.
class WatchBuyForVideoSaver final : public engine::Implements<> {
public:
    static constexpr int MAX_COUNT_VIDEO_SHOW = 2;
    explicit WatchBuyForVideoSaver(app::SavedRecord<SavedVideos, "watch.count.video.show"> saved)
        : _saved(std::move(saved)) {}
    // Counts 0 and 1 pass and 2 doesn't, so two calls of IncShow use it up.
    bool CanVideoShow() const { return _saved->Count < MAX_COUNT_VIDEO_SHOW; }
    void IncShow() { ++_saved->Count, _saved.Save(); }

private:
    const app::SavedRecord<SavedVideos, "watch.count.video.show"> _saved;
};

}  // namespace player
