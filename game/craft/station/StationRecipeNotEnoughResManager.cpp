/*
 * Shows which ingredients a station's recipe lacks and offers to pay for them in dublons. Open
 * keeps the value it is given and fills the view from it; Listen ties the buttons to that kept
 * value. The recipe is looked up by its uid just for the product's icon, while cost and missing
 * items come ready from the caller.
 */
#include "game/craft/station/StationRecipeNotEnoughResManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/stations/model/Stations.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace craft {

void StationRecipeNotEnoughResView::Listen(engine::Callback<> buy, engine::Callback<> close) {
    _buyButton->Listen(std::move(buy));
    // Copied here and moved in the next line, since the button and ListenClose both need it.
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void StationRecipeNotEnoughResView::Unlisten() { _buyButton->Unlisten(), _closeButton->Unlisten(); }
void StationRecipeNotEnoughResView::SetIcon(const std::string& icon) {
    ui::UISupport::SetSprite(_recipeIcon.Get(), icon);
}
void StationRecipeNotEnoughResView::SetCost(int dublons) {
    constexpr int Dearest = 5000;
    _cost->SetText(engine::ToText(dublons));
    // The limit itself can still be paid: 5000 shows the buy button, 5001 shows _impossibleButton
    // instead.
    _buyButton->Object().SetActive(dublons <= Dearest);
    _impossibleButton->SetActive(dublons > Dearest);
}
void StationRecipeNotEnoughResView::SetQuestion(const std::string& id) { _words->Set(id); }
void StationRecipeNotEnoughResView::SetItems(const std::vector<items::Ingredient>& missing) {
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        // Cells without a missing item are hidden, so a shorter list leaves nothing of a longer
        // one behind.
        const items::Ingredient* each = i < missing.size() ? &missing[i] : nullptr;
        _cells[i]->Show(each && each->Item);
        if (each && each->Item) _cells[i]->Set(*each->Item, each->Amount, each->Rare);
    }
}

void StationRecipeNotEnoughResManager::Open(StationRecipeNotEnoughResValue value) {
    // Stored before anything else, as the buy callback needs it long after Open has returned.
    _value = std::move(value);
    const stations::StationRecipe* recipe = _stations.GetRecipe(_value.RecipeUid);
    if (!recipe) return engine::LogError("no station has the recipe " + _value.RecipeUid);
    if (const items::Item* product = recipe->Result.front().Item) _view->SetIcon(product->Icon);
    _view->SetCost(_value.DublonsCost);
    _view->SetItems(_value.Ingredients);
    _view->SetQuestion(_value.IsInChests ? "Cook.InChests" : "Craft.PayRest");
}
void StationRecipeNotEnoughResManager::Listen() {
    // Reads _value at the press, not now, so it calls the OnDublons of the latest Open.
    _view->Listen({this, [this] { _value.OnDublons(); }}, {this, [this] { CloseSelf(); }});
}

}  // namespace craft

COMPONENT(craft::StationRecipeNotEnoughResView)
SERVICE(craft::StationRecipeNotEnoughResManager)
