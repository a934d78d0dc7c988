#include "game/chains/timelines/TimelineSaveService.h"

#include "engine/container/Service.h"

#include <algorithm>

namespace chains {

int TimelineSaveService::GetShowCounter(const std::string& uid) const {
    const auto found = std::ranges::find(*_list, uid, &TimelineSaveValue::Uid);
    return found == _list->end() ? 0 : found->ShowCounter;
}
void TimelineSaveService::Set(const std::string& uid, int showCounter) {
    const auto found = std::ranges::find(*_list, uid, &TimelineSaveValue::Uid);
    (found == _list->end() ? _list->emplace_back(TimelineSaveValue{uid}) : *found).ShowCounter = showCounter;
    _list.Save();
}

}  // namespace chains

SERVICE(chains::TimelineSaveService)
