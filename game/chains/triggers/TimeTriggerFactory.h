#pragma once
#include "engine/container/Container.h"
#include "game/chains/triggers/TimeTrigger.h"

#include <memory>

namespace chains {

struct TimeTriggersData;

class TimeTriggerFactory final : public engine::Implements<> {
public:
    TimeTriggerFactory(TimeTriggersData& data, TimeTriggerNeeds needs) : _data(data), _needs(needs) {}
    // By the chain's start condition; none for most.
    std::unique_ptr<TimeTrigger> Create(const std::string& uid, const std::string& chain) const;

private:
    TimeTriggersData& _data;
    const TimeTriggerNeeds _needs;
};

}  // namespace chains
