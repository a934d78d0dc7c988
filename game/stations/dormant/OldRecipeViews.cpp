/*
 * Runs the pieces of a crafting window: a button that plays an animation before it reports,
 * ingredients with their amounts, and a list of recipes to choose from. The button takes a press,
 * starts the animation and calls back when that ends, with one flag guarding against a second
 * press meanwhile. The list reuses its slots, gives each an index, and turns a click into a
 * selection followed by the caller's callback.
 */
#include "game/stations/dormant/OldRecipeViews.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/table/Item.h"
#include "game/items/table/Recipe.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/support/UISupport.h"

namespace stations {

// --- The button ---

void UICraftButton::SetActive(bool active) {
    // Changes the look and the flag only. The button can still be clicked, and ListenCraft's
    // handler ignores the click while inactive.
    constexpr float dimmed = 0.5f;
    _isActive = active;
    _image->SetSprite(active ? _active : _deactive);
    _label->SetColor(_label->Color().WithAlpha(active ? 1 : dimmed));
}
void UICraftButton::ListenCraft(engine::Callback<> onCraftStart, engine::Callback<> onDone) {
    _actionDone = std::move(onDone);
    Listen({this, [this, onCraftStart] {
                // The order matters: an inactive button returns before the exchange, so _isPlaying
                // stays false. The exchange sets the flag and also turns away a second press while
                // the first still plays.
                if (!_isActive || std::exchange(_isPlaying, true)) return;
                _anim->Fire("Action");
                onCraftStart();
            }});
}
void UICraftButton::OnAnimationDone() {
    // Clears the flag before calling, so each press is reported once, even if both the animation
    // and Unlisten come here.
    if (std::exchange(_isPlaying, false)) _actionDone();
}
void UICraftButton::Unlisten() {
    // Stop new presses first, then finish a running one, and drop the callback last. Dropping it
    // earlier would lose the craft that was begun.
    UISimpleButton::Unlisten();
    OnAnimationDone();
    _actionDone = {};
}

// --- What it takes ---

void UICraftResource::Set(const std::string& icon, const std::string& background, int require, int total) const {
    // Having exactly the needed amount is enough. With 3 of 5 the text is "3/5" with the 3
    // coloured, and the icon is drawn at 0.7 opacity.
    const bool isEnough = total >= require;
    ui::UISupport::SetSprite(_icon.Get(), icon);
    ui::UISupport::SetSprite(_background.Get(), background);
    _icon->SetColor(engine::Color::White().WithAlpha(isEnough ? 1 : 0.7f));
    _label->SetText(engine::Format(isEnough ? "{0}/{1}" : "<color=#ff5040>{0}</color>/{1}", total, require));
}
void UICraftResource::ShowEmpty() const {
    ui::UISupport::SetSprite(_icon.Get(), "");
    ui::UISupport::SetSprite(_background.Get(), "");
    _label->SetText("");
}

// --- Entries ---

void UIRecipeSlot::Set(const std::string& header, const std::string& icon) const {
    _name->SetText(header);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void UIRecipeSlot::Listen(int index, engine::Callback<int> onSelect) {
    // The index is handed back on a click, so the caller learns which entry was chosen.
    _index = index;
    _onSelect = std::move(onSelect);
}
void UIRecipeSlot::Select(bool on) const { _selection->SetActive(on); }

void UIRecipeUpgradableSlot::SetItem(const items::Item& item, const std::string& header, int rare, bool isLocked) {
    // Only the address is kept, so the item must outlive its use through GetItem.
    _item = &item;
    Set(header, item.Icon);
    _rareView->Show(rare);
    _lock->SetActive(isLocked);
    _alpha->SetAlpha(isLocked ? 0.75f : 1);
}

// --- The list ---

void UIRecipesPanel::SetRecipes(const std::vector<const items::Recipe*>& recipes) {
    // Slots are added but not removed. After 3 recipes and then 2, the third slot stays in the
    // list, hidden, for a later use.
    while (_recipes.size() < recipes.size())
        _recipes.emplace_back(&engine::Instantiate(*_recipePrefab, _recipesContainer.Get()));
    for (std::size_t i = 0; i < _recipes.size(); ++i) {
        UIRecipeSlot& slot = *_recipes[i];
        slot.Object().SetActive(i < recipes.size());
        if (i >= recipes.size()) continue;
        slot.Set(_localization->Get(recipes[i]->Uid, "Name"), recipes[i]->Icon);
        // A slot may lack this component; it is then left without a uid.
        if (auto* target = slot.Get<ui::InteractableComponent>()) target->SetComponentUid(recipes[i]->Uid);
    }
    // Slots just made have no callback yet, so all are connected again with the one kept.
    Listen(_onSelect);
    // An earlier selection belonged to the former recipes.
    Deselect();
}
void UIRecipesPanel::Listen(engine::Callback<int> onSelect) {
    _onSelect = std::move(onSelect);
    for (std::size_t i = 0; i < _recipes.size(); ++i)
        _recipes[i]->Listen(static_cast<int>(i), {this, [this](int index) {
                                                      // The mark moves first, so it is already right when
                                                      // the caller's callback runs.
                                                      Select(index);
                                                      _onSelect(index);
                                                  }});
}
void UIRecipesPanel::Unlisten() {
    for (const auto& slot : _recipes) slot->Unlisten();
}
void UIRecipesPanel::Select(int index) {
    // Exactly one slot can match; an index outside the list, such as the -1 of Deselect, clears
    // all marks.
    for (std::size_t i = 0; i < _recipes.size(); ++i) _recipes[i]->Select(static_cast<int>(i) == index);
}

}  // namespace stations

COMPONENT(stations::UICraftButton)
COMPONENT(stations::UICraftResource)
COMPONENT(stations::UIRecipeSlot)
COMPONENT(stations::UIRecipeUpgradableSlot)
COMPONENT(stations::UIRecipesPanel)
