#pragma once
#include "engine/core/Life.h"
#include "game/player/effects/EffectData.h"
#include "game/player/effects/WindowView.h"

namespace player {

// All effects by their uid. Nothing has one yet.
class EffectsData final : public engine::Trackable {
public:
    const EffectData* GetData(const std::string& /*uid*/) const { return nullptr; }
    int GetArmor(const std::string& /*item*/) const { return 0; }
    std::vector<WindowView> GetWindowView(const std::string& /*item*/) const { return {}; }  // a line for each action
    static std::string GetHead(const std::string& uid) { return uid.substr(0, uid.find('.')); }
};

}  // namespace player
