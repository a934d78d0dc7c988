#include "game/shop/market/IAPsDataBase.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "game/framework/tables/Table.h"

#include <stdexcept>

namespace shop {

const IAPItem& IAPsDataBase::Get(const std::string& uid) const {
    if (const IAPItem* known = engine::FindBy(_iaps, &IAPItem::Uid, uid)) return *known;
    engine::LogError("\"IAPsDataBase\" has no product \"" + uid + "\": its first stands in");
    if (_iaps.empty()) throw std::out_of_range("\"IAPsDataBase\" has no product at all");
    return _iaps.front();
}
bool IAPsDataBase::CheckUid(const std::string& uid) const { return engine::FindBy(_iaps, &IAPItem::Uid, uid); }

std::vector<const IAPItem*> IAPsDataBase::GetLootBoxes(const std::string& uid) const {
    const std::string family = uid.substr(0, uid.find('.')) + ".";
    std::vector<const IAPItem*> boxes;
    for (const IAPItem& each : _iaps)
        if (each.Uid.starts_with(family)) boxes.push_back(&each);
    return boxes;
}

}  // namespace shop

TABLE(shop::IAPsDataBase, "IAPsDataBase")
