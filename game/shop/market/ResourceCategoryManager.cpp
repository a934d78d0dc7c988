#include "game/shop/market/ResourceCategoryManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/shop/market/MarketProxy.h"

namespace shop {

std::optional<int> ResourceCategoryManager::GetSummValue(const Ingredients& ingredients) const {
    int sum = 0;
    for (const items::Ingredient& each : ingredients) {
        const auto* row = engine::FindBy(_resourcesCategory.Resources(), &ResourceValue::Uid, each.Thing.Uid);
        if (!row) return std::nullopt;
        sum += row->Value * each.Amount;
    }
    return sum;
}
std::string ResourceCategoryManager::GetCategory(const Ingredients& ingredients) const {
    const std::optional<int> value = GetSummValue(ingredients);
    for (const CategoryModel& each : _resourcesCategory.Categories())
        if (value && each.Min <= *value && *value <= each.Max) return each.CategoryId;
    return "";
}
std::string ResourceCategoryManager::GetPrice(const Ingredients& ingredients) const {
    const std::string category = GetCategory(ingredients);
    return category.empty() || category == VIDEO ? category : _marketProxy.Price(category);
}
void ResourceCategoryManager::Buy(const std::string& category, MarketController::Answer onComplete) {
    _marketProxy.Buy(category, std::move(onComplete), "resource_category");
}

}  // namespace shop

SERVICE(shop::ResourceCategoryManager)
TABLE(shop::ResourcesCategory, "ResourcesCategory")
