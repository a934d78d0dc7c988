#include "game/shop/rubrics/SlotsSate.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"

#include <algorithm>

namespace shop {

bool SlotsSate::IsPurchased(const std::string& uid) const { return std::ranges::count(_purchased->List, uid) > 0; }
void SlotsSate::SetPurchased(const std::string& uid) {
    if (!IsPurchased(uid)) _purchased->List.push_back(uid);
    _purchased.Save();
}
void SlotsSate::RemovePurchased(const std::string& uid) {
    std::erase(_purchased->List, uid);
    _purchased.Save();
}

int SlotsSate::GetVideoCounter(const std::string& uid) const {
    const auto* counter = engine::FindBy(_videoValues->List, &SaveVideoValue::Uid, uid);
    return counter ? counter->VideoCounter : 0;
}
void SlotsSate::SetVideo(const std::string& uid, int amount) {
    engine::FindOrAdd(_videoValues->List, &SaveVideoValue::Uid, uid).VideoCounter = amount;
    _videoValues.Save();
}

}  // namespace shop

SERVICE(shop::SlotsSate)
