#pragma once

namespace quests {

// Tells other features what they may do yet, by how far certain quests are.
struct ModernQuestBlockService {
    static bool CanShowFuelOffer();
    static bool NeedFlyRotateStatistics();
    static bool IsGlobalMapAutoMoveCameraBlocked();
    static bool NeedDialogOnGlobalMap();
    static bool IsGlobalMapSpeedUpBlocked();
    static bool IsSanctuaryActive();
    static bool IsFixedSpawnPositionOnLocation();
    static bool IsSecondSpawnPositionOnStartLocation();
    static bool CanPickUpFirstSkull();
    static bool CanShowPerksTab();
    static bool CanShowRateUs();
    static bool IsFreeSkill();
    static bool CanShowTreasureHud();
    static bool IsFirstTreasure();
};

}  // namespace quests
