#pragma once
// A quest is a row of the quest table and a record of how far the player is with it. All its steps count at once, and
// the first open one is shown.

#include "game/items/giving/ItemsForAdd.h"

#include <memory>
#include <string>
#include <vector>

namespace quests {

// PendingChoose: a daily quest that is offered. PendingReward: all is done but taking the reward.
ENUM(ModernQuestState, PendingStart, Run, Completed, PendingChoose, PendingReward)
ENUM(ModernQuestKind, Normal, Daily, Achievement, Diary, Parallel)
ENUM(ModernQuestKindByReward, NoInterface, InstantReward, NoDoubleReward, DoubleReward)
ENUM(ModernQuestType, NoType, Gathering, Gardener, GrillMaster, Builder, MasterResources, Improvement, Equipment)
// Counts what happens from now on, what the player holds, or what has ever happened.
ENUM(EQuestTask, StatisticsEvent, CheckItems, CheckStatisticsEvent)

// One step. A record knows only what it counts and where; its texts, icon and gifts stand in the row.
struct Condition {
    std::string Event;  // a statistics key, or an item
    int Count = 0;      // how often; in a record, what is left of it
    std::string LocalizationKey, LocalizationShortDescr, Icon;
    bool NotShowStep = false;  // while the one before it is open
    std::string AnalyticsKey;
    std::string FreeBuilding;        // a recipe that costs nothing during this step
    items::ItemForAdd FreeResource;  // what the player gets for it
    EQuestTask Type = EQuestTask::StatisticsEvent;
    std::string Track, TrackLocation;  // where the player is led
    std::vector<std::string> Objects;  // of the scene, that belong to it
    bool IsDone() const { return Count < 1; }
    FIELDS(Event, Count, LocalizationKey, LocalizationShortDescr, Icon, NotShowStep, AnalyticsKey, FreeBuilding,
           FreeResource, Type, Track, TrackLocation, Objects)
};

struct Reward {
    std::string Item;
    int Rare = 0, Quantity = 0;
    FIELDS(Item, Rare, Quantity)
};

struct ModernQuest {
    std::string Uid;
    std::string Act;  // of the story; empty when it belongs to none
    ModernQuestKind Kind = ModernQuestKind::Normal;
    ModernQuestKindByReward KindByReward = ModernQuestKindByReward::NoInterface;
    ModernQuestType Type = ModernQuestType::NoType;
    std::string StartEvent;
    std::vector<Condition> EndConditions;
    std::vector<Reward> Rewards;
    std::string Icon, LocalizationName, LocalizationDescr;
    bool ForceLookToMarker = false;  // as the latest run asked for
    FIELDS(Uid, Act, Kind, KindByReward, Type, StartEvent, EndConditions, Rewards, Icon, LocalizationName,
           LocalizationDescr, ForceLookToMarker)
};

struct ModernQuestSaveValue {
    std::string Uid;
    ModernQuestState State = ModernQuestState::PendingStart;
    std::vector<Condition> Remaining;  // one for each of the row's, in the same order
    bool IsDoubled = false, IsTookReward = false;
    bool IsDone() const;
    FIELDS(Uid, State, Remaining, IsDoubled, IsTookReward)
};

// A quest's row and record. Whoever changes the record changes what is saved. A quest that begins anew gets a new one.
struct FullInfoQuest {
    std::shared_ptr<ModernQuestSaveValue> SaveValue;
    ModernQuest* DbValue = nullptr;
    bool IsAnnouncedAgain = false;  // it has begun before this scene: show again, but give and take nothing anew
    const std::string& Uid() const { return DbValue->Uid; }
    bool IsIn(ModernQuestState state) const { return SaveValue->State == state; }
    bool Is(ModernQuestKind kind) const { return DbValue->Kind == kind; }
    bool IsOfStory() const { return Is(ModernQuestKind::Diary) || Is(ModernQuestKind::Parallel); }
    int CurrentStep() const;                    // from 0; -1 when all are done
    const Condition* CurrentCondition() const;  // the row's, or none
};

}  // namespace quests
