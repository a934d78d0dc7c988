#pragma once
#include "engine/container/Container.h"

#include <string>

namespace markers {

class InteractiveGroup;
class InteractivePoint;
class InteractiveTarget;

// Opens points, and ends them; each end counts as a showing.
struct IInteractivePointsActivationService {
    virtual ~IInteractivePointsActivationService() = default;
    virtual void Activate(InteractiveGroup& group) = 0;
    virtual void Activate(InteractivePoint& point) = 0;
    virtual void Activate(InteractivePoint& point, InteractiveTarget& target) = 0;  // also one shown often enough
    virtual void ActivatePoint(const std::string& uid) = 0;
    virtual void Deactivate(InteractivePoint& point) = 0;
};

// There are no points yet.
class InteractivePointsActivationService final : public engine::Implements<IInteractivePointsActivationService> {
public:
    void Activate(InteractiveGroup&) override {}
    void Activate(InteractivePoint&) override {}
    void Activate(InteractivePoint&, InteractiveTarget&) override {}
    void ActivatePoint(const std::string&) override {}
    void Deactivate(InteractivePoint&) override {}
};

}  // namespace markers
