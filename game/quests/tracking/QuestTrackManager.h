#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Global.h"
#include "game/app/save/SavedRecord.h"

#include <optional>
#include <string>
#include <vector>

namespace craft {
class RecipesState;
}
namespace items {
class PlayerBackpacksManager;
}
namespace npc {
struct INpcMarkerController;
}
namespace stations {
class StationManager;
class Stations;
}  // namespace stations

namespace quests {

struct Condition;
struct FullInfoQuest;
struct IModernQuestSaver;
struct IShowMultipleQuestPoints;
struct IShowQuestPoint;
struct LocationTrackSignal;
struct ModernQuestConditionComplete;
struct ModernQuestStart;
struct ModernQuestsChange;
struct QuestTrackSignal;
enum class QuestTrackSignalAction;

struct QuestTrackSaveValue {
    std::string Quest;    // that leads him
    bool IsLeft = false;  // he wants no lead until the story goes on
    FIELDS(Quest, IsLeft)
    bool operator==(const QuestTrackSaveValue&) const = default;
};

struct QuestTrackManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<QuestTrackSaveValue, "quest.track"> _saved;
    QuestTrackSignal& _questTrack;
    LocationTrackSignal& _locationTrack;
    IShowQuestPoint& _showQuestPoint;
    IShowMultipleQuestPoints& _showMultipleQuestPoints;
    npc::INpcMarkerController* _npcMarkers;
    IModernQuestSaver& _saver;
    craft::RecipesState& _recipes;
    items::PlayerBackpacksManager& _backpacks;
    stations::Stations& _stations;
    engine::Lazy<stations::StationManager> _owned;
};

// Leads the player through one quest: the one he chose, else the story, else the first other. A step's track is the uid
// of a point; "Npc.Mara" is somebody's sign, "Many.Canister" the best of several points.
class QuestTrackManager final : public engine::Implements<engine::ITickable>, QuestTrackManagerNeeds {
public:
    static inline engine::Global<std::string> CurrentQuest{""};  // empty: none
    static inline engine::Global<std::string> CurrentTrack{""};  // of its step, which may lead nowhere
    static inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};  // where that is
    static inline engine::Global<std::string> StartQuestAnalytics{""};    // the first step of this run
    static inline engine::Global<std::string> CurrentQuestAnalytics{""};  // the latest

    QuestTrackManager(QuestTrackManagerNeeds needs, ModernQuestStart& start,
                      ModernQuestConditionComplete& conditionComplete, ModernQuestsChange& change);
    void Tick() override { CountParts(); }
    void TrackOnLocation(const std::string& uid);   // a place that has just come
    std::vector<std::string> WantedThings() const;  // that he still has to make or find

private:
    void OnQuestTrack(const FullInfoQuest* quest, const Condition* step, QuestTrackSignalAction action);
    void ChooseTrack(const std::vector<FullInfoQuest>& quests);
    void Track(const FullInfoQuest& quest);
    void ShowTrack(const std::string& track, bool on);
    void CountParts();
    // The station that can make from what he carries all that none makes yet; empty: his hands can; none: parts are
    // missing.
    std::optional<std::string> Maker() const;
    std::optional<std::string> _maker;
};

}  // namespace quests
