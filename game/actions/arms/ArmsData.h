#pragma once
// How each tool lies in the hands, moves and sounds.

#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace actions {

// The hands' pose: the parameter "Tool" of their controller.
ENUM(TypeTools, Idle = -1, Hook, Axe, Spear, Rode, Bow, Hammer, Pistol = 7, Rifle, Pickaxe, OneHandShotgun, Knife,
     Sabre, Idol)
// None: the tool's own.
ENUM(TypeArmsAnimation, Attack, Slash, HookDrop, Fishing, PickUp, RopeClimb, PullUp, OpenIdol, Recall, None)
ENUM(ToolsAudioState, None, InAction, Action, DoneOutAction, Attack, FailOutAction, Miss, Reload)

struct ToolsAudio {
    ToolsAudioState AudioState = ToolsAudioState::None;
    std::vector<std::string> Clips;  // one of them at a time
    FIELDS(AudioState, Clips)
};

struct Tools {
    std::string Name;  // an item's uid, "Hands", "Hammer", "ZarrowHook" or "Bait"; also that of its template
    TypeTools Draw = TypeTools::Idle;
    TypeArmsAnimation Use = TypeArmsAnimation::Attack;
    bool IsInAssetBundle = true;
    float DelayDamage = 0, AnimationTime = 0;  // seconds until a use takes effect, and until it is over
    bool InLeftHand = false;
    std::vector<ToolsAudio> Clips;
    FIELDS(Name, Draw, Use, IsInAssetBundle, DelayDamage, AnimationTime, InLeftHand, Clips)
};

struct ArmsData final : engine::Trackable {
    std::vector<Tools> List;
    FIELDS(List)
    const Tools* Find(const std::string& name) const;  // none for what no hand holds
};

}  // namespace actions
