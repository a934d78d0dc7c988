#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"
#include "game/items/artefacts/FightParametersType.h"
#include "game/markers/compass/CompassIconType.h"
#include "game/quests/core/ISourceDataAboutSort.h"
#include "game/quests/daily/ModernDailyQuestData.h"
#include "game/quests/sequences/SequenceToPrizeLinkValue.h"

#include <string>
#include <vector>

namespace app {

struct FightParameterColor {
    items::FightParametersType Type{};
    engine::Color Color = engine::Color::Black();
    FIELDS(Type, Color)
};

// Loose numbers, texts and small tables that no feature's own table holds.
struct ExtraSettings : engine::Trackable {
    int DropManTime = 600;  // seconds
    int TimeInSecondsExitToMap = 10;
    float TimeFlashSelectedItemInShowQuest = 0;
    int OpenStationCellVideoCount = 3;
    int CostExtendedProcesses = 15;
    int QuestDoneDelayShow = 15;
    float EnemyRagDollMaxPushDamage = 100;
    float DamageInvulnerableTime = 5;
    float MaxDistanceDestroyBait = 100;
    std::vector<std::string> StartDublonOffersOld, StartDublonOffersNew;
    int AddInventorySize = 15, AddInventoryQuantity = 2;
    int CostSecondInventory = 40;
    std::vector<std::string> FreeCookSequenceStations;
    int StationMinSecondForUpgrade = 45;
    int StationUpgradeSpeedUpSecondForVideo = 1800;
    float StaminaPerPeriod = 15;
    int StaminaPeriodMinute = 30;
    quests::ModernDailyQuestData DailyQuestsData;
    std::vector<quests::AboutSortData> SortQuestsData;
    std::vector<quests::SequenceToPrizeLinkValue> SequenceQuestPrizes, SequencePerkPrizes;
    float MaxDistanceForDropOnLocation = 250, MaxDistanceForPerks = 350;
    float PixelsCrossHide = -3;
    std::vector<markers::CompassIconType> PriorityOnRaft, PriorityOutRaft, PriorityOnLocation;
    int GenerationCardsOnDay = 0;
    int TreasuresPerLocation = 5, MaxCollectedTreasures = 5, MaxReceivedTreasures = 5;
    std::vector<int> CostBuyTreasure;
    std::vector<float> TreasuresDistanceToShine;
    std::vector<std::string> TreasureDropContainers;
    std::string TutorialDropContainer;
    std::vector<int> SuperBoxCostsForAgain;
    float BonfireRegenerationRadius = 2.5f, BonfireMonsterProtectRadius = 10, BonfireTurretBuildRadius = 10;
    float BonfireMaxTurretCount = 3;
    std::vector<engine::Color> RareColors;
    std::vector<FightParameterColor> ParameterColors;
    std::string DefaultGlobalMapLocation = "Loc_Corridor";

    // The game server's address, with a slash at its end; none when none is set.
    std::string ServerName() const {
        return _serverName.empty() || _serverName.ends_with('/') ? _serverName : _serverName + "/";
    }

    engine::Color GetFightParameterColor(items::FightParametersType type) const {
        for (const FightParameterColor& color : ParameterColors)
            if (color.Type == type) return color.Color;
        return engine::Color::Black();
    }

    FIELDS(DropManTime, TimeInSecondsExitToMap, TimeFlashSelectedItemInShowQuest, OpenStationCellVideoCount,
           CostExtendedProcesses, QuestDoneDelayShow, EnemyRagDollMaxPushDamage, DamageInvulnerableTime,
           MaxDistanceDestroyBait, StartDublonOffersOld, StartDublonOffersNew, AddInventorySize, AddInventoryQuantity,
           CostSecondInventory, _serverName, FreeCookSequenceStations, StationMinSecondForUpgrade,
           StationUpgradeSpeedUpSecondForVideo, StaminaPerPeriod, StaminaPeriodMinute, DailyQuestsData, SortQuestsData,
           SequenceQuestPrizes, SequencePerkPrizes, MaxDistanceForDropOnLocation, MaxDistanceForPerks, PixelsCrossHide,
           PriorityOnRaft, PriorityOutRaft, PriorityOnLocation, GenerationCardsOnDay, TreasuresPerLocation,
           MaxCollectedTreasures, MaxReceivedTreasures, CostBuyTreasure, TreasuresDistanceToShine,
           TreasureDropContainers, TutorialDropContainer, SuperBoxCostsForAgain, BonfireRegenerationRadius,
           BonfireMonsterProtectRadius, BonfireTurretBuildRadius, BonfireMaxTurretCount, RareColors, ParameterColors,
           DefaultGlobalMapLocation)

private:
    std::string _serverName;
};

}  // namespace app
