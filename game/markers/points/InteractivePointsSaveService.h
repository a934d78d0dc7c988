#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <string>

namespace markers {

class InteractivePoint;

struct InteractivePointSaveValue {
    std::string Uid;
    bool IsActive = false;
    int ShowCounter = 0;  // how often it was shown to its end
    FIELDS(Uid, IsActive, ShowCounter)
};

struct IInteractivePointsSaveService {
    virtual ~IInteractivePointsSaveService() = default;
    virtual void Set(const InteractivePoint& point) = 0;
    virtual const InteractivePointSaveValue* TryGet(const std::string& uid) const = 0;  // none for one never touched
};

// Nothing is kept yet.
class InteractivePointsSaveService final : public engine::Implements<IInteractivePointsSaveService> {
public:
    void Set(const InteractivePoint&) override {}
    const InteractivePointSaveValue* TryGet(const std::string&) const override { return nullptr; }
};

}  // namespace markers
