#include "game/craft/crafting/CraftSignals.h"
#include "game/craft/study/RecipeStudyInProgress.h"
#include "game/ui/windows/ViewInstallers.h"

namespace craft {

class AvailableRecipesByLevel;
class BlockRecipesService;
class BuildUtil;
class CraftBuildingService;
class CraftCounterService;
class CraftExtendBuildingService;
class CraftGroupsData;
class CraftHardCurrencySpendService;
class CraftInfoPanel;
class CraftInfoPanelManager;
class CraftIngredientsSpendService;
class CraftItemService;
class CraftMainWindow;
class CraftMainWindowManager;
class CraftRecipesPanel;
class CraftRecipesPanelManager;
class CraftService;
class CraftingQueue;
class IncreasingIngredientsManager;
class PossibleRecipesManager;
class RecipeAttentionSystem;
class RecipeSaveService;
class RecipeStudyService;
class RecipeStudyWindow;
class RecipeStudyWindowManager;
class RecipeVariantsData;
class RecipesState;
class RecipesVariantState;
class VideoCraftSettings;
class VideoSpendService;
struct ICraftResourceSpendService;

class CraftInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::ItemCrafted, app::RecipeStudyInProgress, app::CraftBuilding>();
        Bind<CraftingQueue>();
        Bind<PossibleRecipesManager>().AtStart();
        Bind<AvailableRecipesByLevel>();
        Bind<RecipeVariantsData>();
        Bind<BuildUtil>();
        Bind<RecipesState>();
        Bind<RecipesVariantState>();
        Bind<RecipeSaveService>();
        Bind<CraftService>();
        Bind<CraftCounterService>();
        Bind<RecipeStudyService>();
        Bind<CraftBuildingService>();
        Bind<CraftExtendBuildingService>();
        Bind<CraftItemService>();
        Bind<BlockRecipesService>().AtStart();
        Bind<CraftIngredientsSpendService>().As<ICraftResourceSpendService>().Id("Ingredients");
        Bind<CraftHardCurrencySpendService>().As<ICraftResourceSpendService>().Id("HardCurrency");
        Bind<VideoSpendService>().As<ICraftResourceSpendService>().Id("Video");
        Bind<RecipeAttentionSystem>().AtStart();
        Bind<IncreasingIngredientsManager>().AtStart();

        BindWindow<CraftRecipesPanel>("CraftStudiedRecipes");
        Bind<CraftRecipesPanelManager>();
        Bind<CraftGroupsData>();
        Bind<VideoCraftSettings>();
        BindWindow<CraftMainWindow>("Craft");
        Bind<CraftMainWindowManager>();
        BindWindow<CraftInfoPanel>("CraftStudiedInfoPanel");
        Bind<CraftInfoPanelManager>();
        BindWindow<RecipeStudyWindow>("RecipeStudyWindow");
        Bind<RecipeStudyWindowManager>();
    }
};

}  // namespace craft

INSTALLER_OF("Game", craft::CraftInstaller)
