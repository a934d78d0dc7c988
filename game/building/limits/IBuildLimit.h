#pragma once
#include "engine/core/Maths.h"

#include <string>

namespace building {

class PreviewTrigger;
struct NewConstructionsValue;

struct IBuildLimit {
    virtual ~IBuildLimit() = default;
    virtual std::string AlertIfNotOk() const = 0;
    virtual bool IsOk(engine::Vector3 position, const NewConstructionsValue& construction) = 0;  // in the raft's frame
};

struct IBuildLimitWithTrigger {
    virtual ~IBuildLimitWithTrigger() = default;
    virtual void SetTrigger(PreviewTrigger& trigger) = 0;  // of the present preview
};

}  // namespace building
