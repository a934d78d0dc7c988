#pragma once
// What the player does with his hands. Some of it is done with what lies in a belt cell; the rest offers itself where
// it applies.

#include "engine/time/Value.h"

#include <string>

namespace engine {
class SceneObject;
}
namespace items {
struct Cell;
struct Item;
enum class ThingUse;
}  // namespace items

namespace actions {

struct IActivity {
    virtual ~IActivity() = default;
    virtual items::ThingUse Type() const = 0;
    virtual const engine::Value<bool>& OnUseChanged() const = 0;
    bool IsUse() const { return OnUseChanged(); }
    // With what lies in the cell, or with nothing. False: he can't yet; where he is told why not, that is an answer.
    virtual bool Act(items::Cell* cell) = 0;
    virtual void Disable() {}  // he turns to something else
    virtual bool CostsStamina() const { return false; }
};

// Done without an item of the belt. While it applies, it takes the place of whatever lies in cell 0.
struct IActivityNonThing : virtual IActivity {
    items::ThingUse Type() const override;  // NonThing
    virtual std::string Icon() const = 0;
    virtual int Priority() const = 0;                            // the highest that applies wins
    virtual std::string ActionTextForAim() const { return {}; }  // a key of the texts, or none
    virtual bool Check() = 0;                                    // applies now; asked in every frame
    virtual bool Mean(engine::SceneObject&) { return false; }    // he means that thing; false: it isn't done to such
    virtual void Step() {}                                       // in each frame in which it has the button
    virtual void Refresh() {}  // an interaction is over, or a piece has been carried elsewhere
};

// Done to what he looks at. Check keeps what it sees, and Act does it to that: he may have looked on for a moment.
struct IInteractionActivity : virtual IActivityNonThing {
    virtual std::string GetUid() const = 0;              // of what he looks at
    virtual bool NeedsAim() const { return true; }       // false: offered wherever he looks
    virtual bool HasRoom() const { return true; }        // for what he would take
    virtual bool IsForFist() const { return false; }     // a press with an empty hand does it, too
    virtual bool TakesOutTool() const { return false; }  // it is in his hand afterwards, whatever the belt says
    virtual bool GoesOn() const { return false; }        // held down, the button repeats it: one blow after the other
    virtual void GoOn() { Act(nullptr); }
};

// What a press of the first button does while his hand is empty.
struct IActivityIfEmpty : virtual IActivity {};

// Takes things with a tool, which may lie in the backpack.
struct IActivityWithCheckItem : virtual IActivityNonThing {
    virtual items::ThingUse ItemForPick() const = 0;
    virtual bool CheckItem() = 0;  // looks for the tool, and whether it can be offered
};

}  // namespace actions
