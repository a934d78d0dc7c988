#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/ModernQuest.h"

#include <functional>

namespace quests {

class ModernQuestProxyFire;
class ModernQuestRewardService;
struct IModernQuestSaver;
struct ModernQuestComplete;
struct ModernQuestConditionComplete;
struct ModernQuestStart;

struct ConditionCheckerUtilNeeds {
    using FromContainer = void;
    IModernQuestSaver& _saver;
    ModernQuestProxyFire& _proxyFire;
    ModernQuestStart& _start;
    ModernQuestConditionComplete& _conditionComplete;
    ModernQuestComplete& _complete;
    ModernQuestRewardService& _rewards;
};

// Counts steps, tells of those that are done, and ends quests. All steps of a quest count at once, in any order.
class ConditionCheckerUtil final : public engine::Implements<>, ConditionCheckerUtilNeeds {
public:
    enum class Tell { Nobody, Everybody };
    using AmountOf = std::function<int(const std::string& event)>;

    explicit ConditionCheckerUtil(ConditionCheckerUtilNeeds needs) : ConditionCheckerUtilNeeds(needs) {}

    // Something has happened. False when nobody waits for it.
    bool CheckConditions(const std::string& receivedEvent, int quantity, EQuestTask task);
    // What a quest's steps of this kind ask for, less what is there. What is done stays done.
    bool CheckAmounts(const FullInfoQuest& quest, EQuestTask task, const AmountOf& amountOf, Tell tell);
    // A step that the world shows to be done, whatever was counted for it.
    void CompleteStep(const std::string& uid, int step);

    void Announce(const FullInfoQuest& quest);   // it ends only after all have heard of it
    void EndIfDone(const FullInfoQuest& quest);  // once, however often it is called
    void ChangeQuests();                         // saves, and tells

private:
    std::vector<std::string> _announced;  // quests whose start is being told
};

// Knows how much of what steps ask for is there already.
struct IConditionChecker {
    virtual ~IConditionChecker() = default;
    virtual void CheckOnStart(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell) = 0;
};

}  // namespace quests
