#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>

namespace app {
struct StatisticsHappened;
}

namespace quests {

struct IEventsSourceForDialogs {
    virtual ~IEventsSourceForDialogs() = default;
    virtual void ListenOnEvents(engine::Callback<std::string, int> onEvent) = 0;  // one listener
};

// What players do, for talks.
class StatisticsEventsSourceForDialogs final : public engine::Implements<IEventsSourceForDialogs> {
public:
    explicit StatisticsEventsSourceForDialogs(app::StatisticsHappened& happened);
    void ListenOnEvents(engine::Callback<std::string, int> onEvent) override { _onEvent = std::move(onEvent); }

private:
    engine::Callback<std::string, int> _onEvent;
};

}  // namespace quests
