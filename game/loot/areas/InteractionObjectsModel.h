#pragma once
// What happens at certain objects of a place, step by step.

#include "game/app/settings/Table.h"

#include <string>
#include <vector>

namespace loot {

ENUM(InteractionRules, NothingDo, Take, Give, EnterArea, Dialog, PopUp, LongUnlock, JustEvent)

struct EventsByRules {
    InteractionRules Rule = InteractionRules::NothingDo;
    std::string Have, Event;
    int Repeat = 0;  // of the first: how many steps there are
    std::string Picture, ButtonKey;
    FIELDS(Rule, Have, Event, Repeat, Picture, ButtonKey)
};
struct InteractionObject {
    std::string Uid, Marker;
    int MarkerDistance = 0;
    std::vector<EventsByRules> Events;
    FIELDS(Uid, Marker, MarkerDistance, Events)
};

class InteractionObjectsModel final : public app::DownloadableScriptableObject {
public:
    FIELDS(_objects)
    const InteractionObject& Get(const std::string& uid) const;  // else the first row

private:
    std::vector<InteractionObject> _objects;
};

}  // namespace loot
