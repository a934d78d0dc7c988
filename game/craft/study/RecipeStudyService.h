/*
 * Declares the study service and the set of services it works with. They are gathered in one
 * struct that the service inherits privately, so its methods use them by their plain names and the
 * constructor takes a single argument.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/craft/study/IRecipeStudyService.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
}
namespace items {
class PlayerBackpacksManager;
}
namespace ui {
class WindowsController;
}

namespace craft {

class CraftCounterService;
class RecipesState;
class RecipesVariantState;

// Holds references and owns nothing: copying it copies no service, and each service has to outlive
// the object that keeps them.
struct RecipeStudyServiceNeeds {
    using FromContainer = void;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    CraftCounterService& _craftCounterService;
    ui::WindowsController& _windowsController;
    ads::AnalyticsRaft& _analyticsRaft;
    app::ItemsRefresh& _itemsRefresh;
};

class RecipeStudyService final : public engine::Implements<IRecipeStudyService>, RecipeStudyServiceNeeds {
public:
    explicit RecipeStudyService(RecipeStudyServiceNeeds needs) : RecipeStudyServiceNeeds(needs) {}
    bool IsToStudy(const std::string& blueprint) override;
    void OpenStudyWindow(const std::string& blueprint) override;
    void Study(RecipeModel& recipe) override;
};

}  // namespace craft
