#pragma once
#include "engine/container/Requests.h"
#include "game/craft/window/CraftMainWindow.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/craft/window/ICrafting.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsInc;
}
namespace building {
class ReplaceSignals;
}
namespace ui {
class WindowsController;
}

namespace craft {

class CraftInfoPanelManager;
class CraftRecipesPanelManager;
class RecipeModel;
class RecipesState;
class RecipesVariantState;

struct CraftMainWindowManagerNeeds {
    using FromContainer = void;
    CraftRecipesPanelManager& _recipes;
    CraftInfoPanelManager& _info;
    engine::Lazy<engine::All<ICrafting>> _panels;
    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    app::StatisticsInc& _statisticsInc;
    building::ReplaceSignals& _replaceSignals;
    ui::WindowsController& _windows;
};

// While nothing is chosen the right side belongs to the shop, whose goods follow the list's section.
class CraftMainWindowManager final
    : public engine::Extends<ui::WindowManager<CraftMainWindow>, ui::IOpen<CraftOpenValue>, ui::IRootWindow>,
      CraftMainWindowManagerNeeds {
public:
    CraftMainWindowManager(CraftMainWindow* view, CraftMainWindowManagerNeeds needs);
    void Open(CraftOpenValue value) override;
    void Listen() override;
    void Unlisten() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void Close();
    bool HasSelectedRecipe() const;
    void EnableShopPanel(const std::string& tab);
    void EnableInfoPanel(const RecipeModel* recipe);
    void ShowRightSecond();
    void ShowInfo(bool withBack);
    ICrafting* Shop() const;  // none while it is shut, or not yet there

    std::string _currentTab;
};

}  // namespace craft
