#pragma once
#include "engine/container/Container.h"
#include "game/chains/save/ChainSaveValue.h"

#include <vector>

namespace framework {
struct IDataService;
}

namespace chains {

// Keeps how far each chain is. What a step gave and took is saved in the same moment as the step.
class ChainSaveService final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "chains";

    explicit ChainSaveService(framework::IDataService& dataService);
    void Save(const std::string& chain, const std::string& step, EChainStatus status);
    const ChainSaveValue* TryGetSavedChain(const std::string& uid) const;  // none for one that only waits

private:
    framework::IDataService& _dataService;
    std::vector<ChainSaveValue> _chains;
};

}  // namespace chains
