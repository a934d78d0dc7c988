/*
 * Declares the saver of watch counts, which keeps its list in a SavedRecord handed in by the
 * constructor.
 */
#pragma once
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/app/save/SavedRecord.h"

#include <vector>

namespace ads {

class VideoWatchSaver final : public engine::Implements<IVideoWatchSaver> {
public:
    struct SaveValue {
        std::string Key;
        int WatchCount = 0;
        FIELDS(Key, WatchCount)
        bool operator==(const SaveValue&) const = default;
    };
    using Record = app::SavedRecord<std::vector<SaveValue>, "watched.video.in.game">;

    // The record is taken by value and moved into the member.
    explicit VideoWatchSaver(Record list) : _list(std::move(list)) {}
    int GetWatchCount(const std::string& key) const override;
    void AddWatch(const std::string& key) override;
    void Remove(const std::string& part) override;

private:
    // The handle is const, yet the list behind it can still be changed and saved.
    const Record _list;
};

}  // namespace ads
