#pragma once
#include "engine/container/Container.h"

#include <cstdint>
#include <string>
#include <vector>

namespace menus {

struct PushValue {
    int Id = 0;
    std::string Title, Message;
    std::int64_t Time = 0;  // ticks from now
};

// Something of which the player may be reminded while he is away.
struct ISourceForPush {
    virtual ~ISourceForPush() = default;
    virtual std::vector<PushValue> Get() = 0;
};

struct IPushSystem {
    virtual ~IPushSystem() = default;
    virtual void AddSource(ISourceForPush& source) = 0;  // for as long as it lives; again: behind all others
};

class AbstractSourceForPush : public engine::Implements<ISourceForPush, engine::IInitializable> {
public:
    void Initialize() override { _pushSystem.AddSource(*this); }

protected:
    explicit AbstractSourceForPush(IPushSystem& pushSystem) : _pushSystem(pushSystem) {}

private:
    IPushSystem& _pushSystem;
};

}  // namespace menus
