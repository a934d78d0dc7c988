#pragma once
#include "engine/container/Container.h"

#include <string>

namespace building {
class NewBuildProxyHelper;
class NewBuildSettings;
class StartRaftConfiguration;
}  // namespace building

namespace chains {

// Whether the player has built already what a chain would lead him to. What stood on the raft from the start doesn't
// count.
class ChainCraftConditionChecker final : public engine::Implements<> {
public:
    ChainCraftConditionChecker(building::NewBuildProxyHelper& buildings, building::StartRaftConfiguration& startRaft,
                               building::NewBuildSettings& settings)
        : _buildings(buildings), _startRaft(startRaft), _settings(settings) {}
    bool IsConditionValid(const std::string& craftCondition) const;  // "craft.item." and the item; false for ""

private:
    building::NewBuildProxyHelper& _buildings;
    building::StartRaftConfiguration& _startRaft;
    building::NewBuildSettings& _settings;
};

}  // namespace chains
