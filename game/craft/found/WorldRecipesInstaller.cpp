#include "game/app/installers/ViewInstallers.h"
#include "game/craft/found/IWorldRecipes.h"

namespace craft {

class RecipeAddWindowManager;
class RecipeAddWindowView;
class WorldRecipesManager;

class WorldRecipesInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<WorldRecipesAddRecipe>();
        Bind<WorldRecipesManager>().AtStart();
        Bind<RecipeAddWindowManager>();
        BindWindow<RecipeAddWindowView>("RecipeAddWindow");
    }
};

}  // namespace craft

INSTALLER_OF("Game", craft::WorldRecipesInstaller)
