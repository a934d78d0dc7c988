#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace app {
class AbTestManager;
struct StatisticsHappened;
}  // namespace app
namespace quests {
struct FullInfoQuest;
struct ModernQuestsChange;
}  // namespace quests

namespace world {

// In some test groups the way up from "Loc_Corridor" is broken until the player has found the gas there.
class RecallGate final : public engine::Implements<> {
public:
    RecallGate(app::AbTestManager& tests, quests::ModernQuestsChange& questsChange, app::StatisticsHappened& happened);
    bool IsButtonHidden() const { return _isClosed && _hidesButton && IsThere(); }
    bool IsPortalHidden() const { return _isClosed && _hidesPortal && IsThere(); }
    engine::Signal<> Opened;

private:
    static bool IsThere();
    void OnQuests(const std::vector<quests::FullInfoQuest>& quests);
    quests::ModernQuestsChange& _questsChange;
    bool _hidesButton = false, _hidesPortal = false;
    bool _isClosed = true;  // until the quests are known
};

}  // namespace world
