#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace markers {

struct UidToMarkerPair {
    std::string Uid, Sprite;
    bool Free = false;
    FIELDS(Uid, Sprite, Free)
};

// The map's sprite for a thing, whatever the case of its uid.
class UidToMarkerDatabase final : public engine::Trackable {
public:
    FIELDS(_values)
    UidToMarkerPair Get(const std::string& resourceUid) const;

private:
    std::vector<UidToMarkerPair> _values;
};

}  // namespace markers
