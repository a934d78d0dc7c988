#pragma once
#include "engine/container/Container.h"
#include "game/craft/window/ICrafting.h"

#include <string>

namespace app {
struct LevelUpSignal;
}
namespace chains {
class ScreenHintManager;
class ShowFingersManager;
}  // namespace chains
namespace quests {
class QuestTrackManager;
}
namespace shop {
class BankDoor;
}
namespace ui {
struct WindowOpened;
}

namespace craft {

class CraftGroupsData;
class CraftRecipeSlot;
class CraftRecipesPanel;
class RecipeModel;
class RecipesState;
class RecipesVariantState;
struct CraftOpenValue;

struct CraftRecipesPanelManagerNeeds {
    using FromContainer = void;
    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    CraftGroupsData& _craftGroups;
    chains::ShowFingersManager& _showFingersManager;
    chains::ScreenHintManager& _screenHint;
    quests::QuestTrackManager& _quests;
    ui::WindowOpened& _windowOpened;
    app::LevelUpSignal& _levelUp;
    shop::BankDoor& _bank;
};

// Keeps the list of recipes in step with the one that is chosen, here or elsewhere.
class CraftRecipesPanelManager final
    : public engine::Extends<ui::PanelManager<CraftRecipesPanel>, ICrafting, engine::IInitializable>,
      CraftRecipesPanelManagerNeeds {
public:
    CraftRecipesPanelManager(CraftRecipesPanel* view, CraftRecipesPanelManagerNeeds needs);
    std::string Uid() const override { return "CraftRecipesStudied"; }
    void Attach(engine::Transform& parent) override { PanelManager::Attach(parent); }
    void Detach() override { PanelManager::Detach(); }
    void Initialize() override;
    void Listen() override;
    void Unlisten() override;
    void FocusOnRecipie(const CraftOpenValue& value);
    CraftRecipesPanel& View() const { return *_view; }

private:
    std::string Asked() const;
    void OnSlot(CraftRecipeSlot& slot);
    void OnRecipeSelect(RecipeModel* recipe);
    void OnRecipeUpdate(RecipeModel& recipe);
    void RefreshGroupButtons();

    engine::Ref<CraftRecipeSlot> _currentSlot;
    std::string _asked;         // what the story last asked for: the list opens there
    bool _isSelecting = false;  // by a press here: nothing needs to be scrolled to
};

}  // namespace craft
