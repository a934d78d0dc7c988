#include "game/chains/save/ChainSaveService.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace chains {

ChainSaveService::ChainSaveService(framework::IDataService& dataService) : _dataService(dataService) {
    if (auto saved = _dataService.GetList<ChainSaveValue>(SAVE_KEY)) _chains = std::move(*saved);
}

void ChainSaveService::Save(const std::string& chain, const std::string& step, EChainStatus status) {
    auto record = std::ranges::find(_chains, chain, &ChainSaveValue::Uid);
    if (record == _chains.end()) record = _chains.insert(record, {.Uid = chain});
    record->StepUid = step;
    record->ChainStatus = status;
    _dataService.SetList(SAVE_KEY, _chains);
    _dataService.Save();
}
const ChainSaveValue* ChainSaveService::TryGetSavedChain(const std::string& uid) const {
    const auto record = std::ranges::find(_chains, uid, &ChainSaveValue::Uid);
    return record == _chains.end() ? nullptr : &*record;
}

}  // namespace chains

SERVICE(chains::ChainSaveService)
