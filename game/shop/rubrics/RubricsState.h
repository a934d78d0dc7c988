#pragma once
#include "engine/container/Requests.h"
#include "game/shop/rubrics/Rubrics.h"

#include <memory>
#include <vector>

namespace shop {

struct RubricsStateNeeds {
    using FromContainer = void;
    VerticalShopData& _verticalShopData;
    OrdinaryRubric::Needs _ordinary;
    RotaryRubric::Needs _rotary;
    OffersRubric::Needs _offers;
};

// The shop's sections, in their order.
class RubricsState final : public engine::Implements<> {
public:
    explicit RubricsState(RubricsStateNeeds needs);
    const std::vector<std::unique_ptr<IVerticalRubric>>& Rubrics() const { return _rubrics; }
    IVerticalRubric* Find(const std::string& uid) const;
    int AttentionRequiredAmount() const;  // wares that cost nothing but a tap or a video
    engine::Signal<> AttentionRequired;   // AttentionRequiredAmount may have changed

private:
    std::vector<std::unique_ptr<IVerticalRubric>> _rubrics;
};

}  // namespace shop
