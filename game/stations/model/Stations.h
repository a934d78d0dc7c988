#pragma once
#include "game/framework/tables/Table.h"
#include "game/stations/model/Station.h"

#include <string>
#include <vector>

namespace items {
class Items;
}

namespace stations {

// All kinds of stations. Whoever looks for a recipe gets the first, in the table's order, or none.
class Stations final : public framework::DownloadableScriptableObject {
public:
    std::vector<Station> List;
    std::vector<StationBonusValue> Bonuses;
    FIELDS(List, Bonuses)
    void AfterReading();  // a row without entries gets those of its kind

    void Inject(items::Items& items);  // lets every ingredient know its item
    void Clear() override { List.clear(); }

    const Station* Find(const std::string& station) const;
    const StationRecipe* GetRecipe(const std::string& recipe) const;
    const Station* GetStationWithRecipe(const std::string& recipe) const;
    std::string GetStationUidWithRecipe(const std::string& recipe) const;  // empty without one
    std::vector<const Station*> GetAllStationsWithRecipe(const std::string& recipe) const;
    const StationRecipe* GetRecipeWithResult(const std::string& item) const;  // as its product
    std::vector<const StationRecipe*> GetRecipesWithResult(const std::string& item) const;
    std::vector<const StationRecipe*> GetRecipesWithIngredient(const std::string& item) const;
    // At most one of each station, and none twice.
    std::vector<const StationRecipe*> GetUniqueRecipesWithIngredient(const std::string& item) const;
};

}  // namespace stations
