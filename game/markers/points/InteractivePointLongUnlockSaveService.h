#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace markers {

class LongUnlockParameter;

// What locks have taken so far.
struct IInteractivePointLongUnlockSaveService {
    virtual ~IInteractivePointLongUnlockSaveService() = default;
    virtual void Set(const std::string& pointUid, const LongUnlockParameter& parameter) = 0;
    // In the order of the recipe's requirements; empty for one never filled.
    virtual std::vector<int> GetCurrentAmounts(const std::string& pointUid, const std::string& recipeUid) const = 0;
};

// Nothing is kept yet.
class InteractivePointLongUnlockSaveService final : public engine::Implements<IInteractivePointLongUnlockSaveService> {
public:
    void Set(const std::string&, const LongUnlockParameter&) override {}
    std::vector<int> GetCurrentAmounts(const std::string&, const std::string&) const override { return {}; }
};

}  // namespace markers
