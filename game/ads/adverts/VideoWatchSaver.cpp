/*
 * Keeps a watch count for each key in a saved list, which is searched from the front and saved
 * after each change.
 */
#include "game/ads/adverts/VideoWatchSaver.h"

#include "engine/container/Service.h"

#include <algorithm>

namespace ads {

int VideoWatchSaver::GetWatchCount(const std::string& key) const {
    const auto found = std::ranges::find(*_list, key, &SaveValue::Key);
    return found == _list->end() ? 0 : found->WatchCount;
}
void VideoWatchSaver::AddWatch(const std::string& key) {
    const auto found = std::ranges::find(*_list, key, &SaveValue::Key);
    // A new entry starts at 0 and is raised at once, so the first watch gives 1.
    ++(found == _list->end() ? _list->emplace_back(SaveValue{key}) : *found).WatchCount;
    _list.Save();
}
void VideoWatchSaver::Remove(const std::string& part) {
    std::erase_if(*_list, [&](auto& each) { return each.Key.find(part) != std::string::npos; });
    _list.Save();
}

}  // namespace ads

SERVICE(ads::VideoWatchSaver)
