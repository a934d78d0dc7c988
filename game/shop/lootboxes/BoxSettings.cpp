#include "game/shop/lootboxes/BoxSettings.h"

#include "engine/core/Find.h"

namespace shop {

const BoxSetting* BoxSettings::Get(const std::string& uid) const {
    return engine::FindBy(_settings, &BoxSetting::Uid, uid);
}

}  // namespace shop

TABLE(shop::BoxSettings, "BoxSettings")
