#include "game/shop/rubrics/VerticalShopData.h"

#include "engine/core/Find.h"

namespace shop {

const InGameProductValue* InGameShopData::Get(const std::string& uid) const {
    return engine::FindBy(_products, &InGameProductValue::Uid, uid);
}

}  // namespace shop

TABLE(shop::VerticalShopData, "VerticalShopData")
TABLE(shop::InGameShopData, "InGameShopData")
