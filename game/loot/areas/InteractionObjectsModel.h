#pragma once
// What happens at certain objects of a place, step by step.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace loot {

ENUM(InteractionRules, NothingDo, Take, Give, EnterArea, Dialog, PopUp, LongUnlock, JustEvent)

struct EventsByRules {
    InteractionRules Rule = InteractionRules::NothingDo;
    std::string Have, Event;
    int Repeat = 0;  // in the first row: how many steps there are; those without a row of their own follow the last one
    std::string Picture, ButtonKey;
    FIELDS(Rule, Have, Event, Repeat, Picture, ButtonKey)
};
struct InteractionObject {
    std::string Uid, Marker;
    int MarkerDistance = 0;  // 0: no marker, unless somebody asks for one
    std::vector<EventsByRules> Events;
    int Refill = 0;     // seconds after its first step until it begins anew; 0: it ends with the last one
    std::string Rests;  // the alert that asks for patience until then
    FIELDS(Uid, Marker, MarkerDistance, Events, Refill, Rests)
};

class InteractionObjectsModel final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_objects)
    const InteractionObject& Get(const std::string& uid) const;  // else the first row

private:
    std::vector<InteractionObject> _objects;
};

}  // namespace loot
