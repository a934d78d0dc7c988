#pragma once
// What changes the player's scales over time: hunger, food, wounds, clothes.

#include "game/player/scales/ICharacteristicManager.h"

#include <string>
#include <vector>

namespace player {

ENUM(EEffectsGroup, NegativeConstant, NegativeTemporary, PositiveConstant, PositiveTemporary)
ENUM(EffectsColor, Green, Pink, Red)

struct ViewData {
    std::string Image;
    float Fill = 0;  // 0 to 1
    EffectsColor Color = EffectsColor::Green;
    FIELDS(Image, Fill, Color)
};
struct EffectViewData {
    ViewData Icon;
    bool IsNull() const { return Icon.Image.empty(); }  // it has no icon on the HUD
    FIELDS(Icon)
};

struct EffectActionData {
    std::string Characteristic;
    EffectType Type = EffectType::to;
    int Goal = 0, Value = 0;
    int RepeatTime = 0;          // seconds; 0: it acts once
    bool IsInvertOnEnd = false;  // taken back when the effect ends
    bool IsRealTime = false;     // it goes on while the game is closed
    std::string Localization, Icon;
    float Duration = 0;                          // seconds, of wounds of enemies; it ends no effect of the player's
    float TimeBeforeAgain = 0, ProtectTime = 0;  // of wounds by enemies: seconds without the next one
    FIELDS(Characteristic, Type, Goal, Value, RepeatTime, IsInvertOnEnd, IsRealTime, Localization, Icon, Duration,
           TimeBeforeAgain, ProtectTime)
};

struct EffectData {
    std::string Uid;  // "Scale.band", an item's uid, or an event; uid + ".on" starts it, uid + ".off" ends it
    EEffectsGroup Group = EEffectsGroup::NegativeConstant;
    EffectViewData View;
    std::vector<EffectActionData> Actions;
    std::vector<std::string> EndConditions;  // further events that end it; of wounds by enemies: statistics
    std::vector<std::string> ItemsToRemove;  // what helps against it
    std::string HintKey;
    FIELDS(Uid, Group, View, Actions, EndConditions, ItemsToRemove, HintKey)
};

}  // namespace player
