#include "game/building/ghosts/GhostBuildSaveService.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace building {

GhostBuildSaveService::GhostBuildSaveService(framework::IDataService& dataService) : _dataService(dataService) {
    if (auto saved = _dataService.GetList<GhostBuildSaveValue>(SAVE_KEY)) _values = std::move(*saved);
}

const GhostBuildSaveValue* GhostBuildSaveService::TryGet(const std::string& uid) const {
    const auto known = std::ranges::find(_values, uid, &GhostBuildSaveValue::Uid);
    return known == _values.end() ? nullptr : &*known;
}
void GhostBuildSaveService::Set(const std::string& uid, bool isActive, bool isBuild) {
    const auto known = std::ranges::find(_values, uid, &GhostBuildSaveValue::Uid);
    (known == _values.end() ? _values.emplace_back() : *known) = {uid, isActive, isBuild};
    _dataService.SetList(SAVE_KEY, _values);
    _dataService.Save();
}

}  // namespace building

SERVICE(building::GhostBuildSaveService)
