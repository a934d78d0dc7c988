#include "game/player/scales/CharacteristicsData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"

namespace player {

const CharacteristicData* CharacteristicsData::Get(const std::string& uid) const {
    const CharacteristicData* row = engine::FindBy(_characteristics, &CharacteristicData::Uid, uid);
    if (!row)
        engine::LogError(
            engine::Format("[{0}] characteristic with uid ='{1}' not found!\n", "CharacteristicsData", uid));
    return row;
}

}  // namespace player

TABLE(player::CharacteristicsData, "CharacteristicsData")
