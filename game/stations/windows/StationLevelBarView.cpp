/*
 * Draws one level of a list: a heading in one of several looks, and the recipes of that level
 * below it. Each look is a block already in the scene, and so is each recipe view; nothing is
 * created here, objects are only filled and switched on or off. Texts and callbacks go to all
 * blocks, so the look can change later without filling them again.
 */
#include "game/stations/windows/StationLevelBarView.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/model/Station.h"
#include "game/stations/windows/StationRecipeView.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

void StationLevelBarBlock::SetName(const std::string& text) { _levelName->SetText(text); }
void StationLevelBarBlock::Listen(engine::Callback<> action) {
    // Looks without an upgrade button simply ignore the callback.
    if (_upgradeButton) _upgradeButton->Listen(std::move(action));
}

// Inactive blocks have to be found too: SetType() switches off all but the matching ones, and they
// must be reachable for the next change.
std::vector<StationLevelBarBlock*> StationLevelBarView::Blocks() const {
    return Object().GetAllBelow<StationLevelBarBlock>(engine::Inactive::Include);
}
// If no block has this type, the heading disappears altogether.
void StationLevelBarView::SetType(StationLevelType type) {
    for (StationLevelBarBlock* block : Blocks()) block->Object().SetActive(block->Type == type);
}
void StationLevelBarView::SetLevel(int level) {
    for (StationLevelBarBlock* block : Blocks()) block->SetName(_localization->GetText("Crafting.Level", level));
}
void StationLevelBarView::Listen(engine::Callback<> action) {
    for (StationLevelBarBlock* block : Blocks()) block->Listen(action);
}

std::vector<StationRecipeView*> StationLevelBarView::SetRecipes(
    int level, const engine::OrderedMap<std::string, StationLevelType>& types,
    const std::vector<const StationRecipe*>& recipes) {
    std::vector<StationRecipeView*> shown;
    const auto views = Object().GetAllBelow<StationRecipeView>(engine::Inactive::Include);
    for (const StationRecipe* recipe : recipes) {
        // The count of shown views is also the index of the next free one. With three views and
        // five recipes of this level, the first three in the list's order are shown.
        if (recipe->Level != level || shown.size() == views.size()) continue;
        const items::Ingredient& product = recipe->Result.front();
        StationRecipeView& view = *views[shown.size()];
        view.SetType(types.at(recipe->Uid));
        view.Set(_localization->Get(product.Thing.Uid, "Name"), product.Item ? product.Item->Icon : "", recipe->Uid,
                 product.Rare);
        // Has to follow Set(), which gives the view its Uid: "Bread" becomes "BreadRecipe".
        SetIntractive(view);
        shown.push_back(&view);
    }
    // Views left over from an earlier, longer list are switched off, and reused ones come on
    // again.
    for (std::size_t i = 0; i < views.size(); ++i) views[i]->Object().SetActive(i < shown.size());
    return shown;
}
void StationLevelBarView::SetIntractive(StationRecipeView& view) {
    if (auto* target = view.Object().GetBelow<ui::InteractableComponent>(engine::Inactive::Include))
        target->SetComponentUid(view.Uid + "Recipe");
}

}  // namespace stations

COMPONENT(stations::StationLevelBarBlock)
COMPONENT(stations::StationLevelBarView)
