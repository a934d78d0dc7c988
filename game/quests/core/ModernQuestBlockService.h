#pragma once

namespace quests {

// Tells other features what they may do yet, by how far certain quests are.
struct ModernQuestBlockService {
    static bool CanShowFuelOffer();
    static bool NeedFlyRotateStatistics();
    static bool IsSanctuaryActive();
    static bool CanPickUpFirstSkull();
    static bool CanShowPerksTab();
    static bool CanShowRateUs();
    static bool IsFreeSkill();
    static bool CanShowTreasureHud();
};

}  // namespace quests
