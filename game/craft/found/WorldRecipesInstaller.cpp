#include "game/craft/found/IWorldRecipes.h"
#include "game/ui/windows/ViewInstallers.h"

namespace craft {

class RecipeAddWindowManager;
class RecipeAddWindowView;
class WorldRecipesManager;

class WorldRecipesInstaller final : public ui::SimpleBaseMonoInstaller {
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
