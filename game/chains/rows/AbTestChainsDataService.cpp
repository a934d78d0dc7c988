#include "game/chains/rows/ChainsData.h"

TABLE(chains::ChainsData, "ChainsData")

namespace chains {

// All players get the same story.
class AbTestChainsDataService final : public engine::Implements<IChainsDataService> {
public:
    explicit AbTestChainsDataService(ChainsData& data) : _data(data) {}
    const std::vector<ChainValue>& GetAll() const override { return _data.Chains; }

private:
    ChainsData& _data;
};

}  // namespace chains

SERVICE(chains::AbTestChainsDataService)
