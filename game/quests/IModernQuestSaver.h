#pragma once
#include "game/items/ItemForAdd.h"

#include <string>
#include <vector>

namespace quests {

ENUM(ModernQuestState, PendingStart, Run, Completed, PendingChoose, PendingReward)

ENUM(EQuestTask, StatisticsEvent, CheckItems, CheckStatisticsEvent)

// One step of a quest.
struct Condition {
    std::string Event;
    int Count = 0;  // what is left of it
    std::string LocalizationKey, LocalizationShortDescr, Icon;
    bool NotShowStep = false;
    std::string AnalyticsKey, FreeBuilding;
    items::ItemForAdd FreeResource;
    EQuestTask Type = EQuestTask::StatisticsEvent;
    std::string Track, TrackLocation;
    std::vector<std::string> Objects;
    FIELDS(Event, Count, LocalizationKey, LocalizationShortDescr, Icon, NotShowStep, AnalyticsKey, FreeBuilding,
           FreeResource, Type, Track, TrackLocation, Objects)
};

struct ModernQuestSaveValue {
    std::string Uid;
    ModernQuestState State = ModernQuestState::PendingStart;
    std::vector<Condition> Remaining;
    bool IsDoubled = false, IsTookReward = false;
    FIELDS(Uid, State, Remaining, IsDoubled, IsTookReward)
};

struct IModernQuestSaver {
    virtual ~IModernQuestSaver() = default;
    virtual const std::vector<ModernQuestSaveValue>& GetAll() const = 0;
    virtual void Load() = 0;
    virtual void UpdateAllConditionsFromDb() = 0;
};

}  // namespace quests
