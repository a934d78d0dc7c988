#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>

namespace app {
struct StatisticsHappened;
}
namespace engine {
class Later;
}

namespace quests {

struct ModernQuestRun;

struct IEventsSourceForQuests {
    virtual ~IEventsSourceForQuests() = default;
    // One listener.
    virtual void ListenOnEvents(engine::Callback<std::string, int> onEvent,
                                engine::Callback<std::string, bool> onExplicitRun) = 0;
};

// Tells a moment later what has happened and may start a quest: the statistics count it first.
class EventsSourceForQuests final : public engine::Implements<IEventsSourceForQuests> {
public:
    EventsSourceForQuests(app::StatisticsHappened& happened, ModernQuestRun& run, engine::Later& later);
    void ListenOnEvents(engine::Callback<std::string, int> onEvent,
                        engine::Callback<std::string, bool> onExplicitRun) override {
        _onEvent = std::move(onEvent);
        _onExplicitRun = std::move(onExplicitRun);
    }

private:
    engine::Callback<std::string, int> _onEvent;
    engine::Callback<std::string, bool> _onExplicitRun;
};

}  // namespace quests
