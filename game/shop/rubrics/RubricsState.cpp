#include "game/shop/rubrics/RubricsState.h"

#include "engine/container/Service.h"

namespace shop {

RubricsState::RubricsState(RubricsStateNeeds needs) {
    for (const RubricValue& row : needs._verticalShopData.Rubrics()) {
        if (row.Type == ERubricType::Offers)
            _rubrics.push_back(std::make_unique<OffersRubric>(row, needs._offers));
        else if (row.Type == ERubricType::Rotary)
            _rubrics.push_back(std::make_unique<RotaryRubric>(row, needs._rotary));
        else
            _rubrics.push_back(std::make_unique<OrdinaryRubric>(row, needs._ordinary));
        _rubrics.back()->AttentionSlotsAmount.OnChange(this, [this](int) { AttentionRequired.Fire(); });
    }
}

IVerticalRubric* RubricsState::Find(const std::string& uid) const {
    for (const auto& each : _rubrics)
        if (each->Uid == uid) return each.get();
    return nullptr;
}
int RubricsState::AttentionRequiredAmount() const {
    int amount = 0;
    for (const auto& each : _rubrics) amount += each->AttentionSlotsAmount;
    return amount;
}

}  // namespace shop

SERVICE(shop::RubricsState)
