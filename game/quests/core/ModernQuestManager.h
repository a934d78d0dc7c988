#pragma once
#include "engine/container/Service.h"
#include "game/quests/core/IModernQuestManager.h"

namespace app {
class StatisticsManager;
}

namespace quests {

class ConditionCheckerUtil;
class ModernQuestProxyFire;
class QuestsChecker;
struct FullInfoQuest;
struct IConditionChecker;
struct IEventsSourceForQuests;
struct IModernQuestSaver;
struct ModernQuestStart;

struct ModernQuestManagerNeeds {
    using FromContainer = void;
    IEventsSourceForQuests& _events;
    IModernQuestSaver& _saver;
    ModernQuestProxyFire& _proxyFire;
    ConditionCheckerUtil& _conditions;
    engine::All<IConditionChecker> _checkers;
    app::StatisticsManager& _statistics;
    QuestsChecker& _questsChecker;
};

// Starts quests: those whose key happens, those that a chain asks for, and once more what runs when a scene begins.
class ModernQuestManager final : public engine::Implements<IModernQuestManager, engine::IInitializable>,
                                 ModernQuestManagerNeeds {
public:
    explicit ModernQuestManager(ModernQuestManagerNeeds needs) : ModernQuestManagerNeeds(std::move(needs)) {}
    void Initialize() override;
    void Restart() override;
    void ForcedStartQuest(const std::string& uid, ModernQuestState toState) override;
    void ForcedStopQuest(const std::string& uid) override;

private:
    void OnStatisticEvents(const std::string& receivedEvent, int quantity);
    void OnExplicitRun(const std::string& uid, bool forceLookToMarker);
    void Run(const FullInfoQuest& quest);
    void Announce(const FullInfoQuest& quest);
};

}  // namespace quests
