#pragma once
// Sells all that a player lacks in one purchase: the sum of the things' values decides which product of the store
// covers them.

#include "game/framework/tables/Table.h"
#include "game/items/table/Ingredient.h"
#include "game/shop/market/MarketController.h"

#include <optional>
#include <string>
#include <vector>

namespace shop {

class MarketProxy;

struct CategoryModel {
    std::string CategoryId;  // a product, or "Video"
    int Min = 0, Max = 0;    // what it covers, both included
    FIELDS(CategoryId, Min, Max)
};
struct ResourceValue {
    std::string Uid;
    int Value = 0;  // of one
    FIELDS(Uid, Value)
};
class ResourcesCategory final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_categories, _resources)
    const std::vector<CategoryModel>& Categories() const { return _categories; }
    const std::vector<ResourceValue>& Resources() const { return _resources; }

private:
    std::vector<CategoryModel> _categories;
    std::vector<ResourceValue> _resources;
};

class ResourceCategoryManager final : public engine::Implements<> {
public:
    static constexpr const char* VIDEO = "Video";
    using Ingredients = std::vector<items::Ingredient>;
    ResourceCategoryManager(ResourcesCategory& resourcesCategory, MarketProxy& marketProxy)
        : _resourcesCategory(resourcesCategory), _marketProxy(marketProxy) {}

    std::optional<int> GetSummValue(const Ingredients& ingredients) const;  // none if one has no value
    std::string GetCategory(const Ingredients& ingredients) const;          // empty: none covers them
    std::string GetPrice(const Ingredients& ingredients) const;             // "$4.99", "Video", or empty
    void Buy(const std::string& category, MarketController::Answer onComplete);

private:
    ResourcesCategory& _resourcesCategory;
    MarketProxy& _marketProxy;
};

}  // namespace shop
