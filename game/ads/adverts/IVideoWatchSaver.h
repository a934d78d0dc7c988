#pragma once
#include <string>

namespace ads {

// How many videos the player has watched for what takes several.
struct IVideoWatchSaver {
    virtual ~IVideoWatchSaver() = default;
    virtual int GetWatchCount(const std::string& key) const = 0;
    virtual void AddWatch(const std::string& key) = 0;
    virtual void Remove(const std::string& part) = 0;  // forgets the counts of all keys that contain this text
};

}  // namespace ads
