#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace items {
struct ItemForAdd;
}

namespace quests {

struct FullInfoQuest;
enum class ModernQuestType;
struct ModernQuestsChange;

// How far the quests are, for whoever asks, anywhere: as the latest ModernQuestsChange told it. The next game scene
// begins without any. Tests write SetQuests (tests/support/Quests.h).
class QuestsChecker final : public engine::Implements<> {
public:
    explicit QuestsChecker(ModernQuestsChange& questsChange);

    static bool IsQuestRun(const std::string& uid);                // it has a step to do
    static bool IsQuestStepRun(const std::string& uid, int step);  // from 0
    static bool HasQuestBegun(const std::string& uid);             // whatever has become of it
    static bool IsQuestCompleted(const std::string& uid);  // all its steps are done, and its reward is asked for
    static bool IsQuestRewarded(const std::string& uid);   // and the player has it, if there is any
    static std::vector<std::string> QuestsStarted();
    static bool HasQuestType(const std::vector<FullInfoQuest>& quests, ModernQuestType type);  // one that runs

    static std::vector<items::ItemForAdd>& FreeResources();  // of the steps that are to do now
    static std::vector<std::string>& FreeBuilding();         // recipes, since the latest CheckFreeBuildings
    static void CheckFreeBuildings(const std::vector<FullInfoQuest>& quests);

    // Told after each change.
    void Listen(engine::Callback<> onFill) { _filled.Listen(std::move(onFill)); }
    void UnListen(const engine::Callback<>& onFill) { _filled.Unlisten(onFill); }
    void Clear();  // what runs and what is completed

private:
    void OnQuestsChange(const std::vector<FullInfoQuest>& quests);
    engine::Signal<> _filled;
};

}  // namespace quests
