/*
 * Fills pop-up bubbles with texts and decides which of their buttons get something to do. An Init
 * here writes the labels of its own bubble, hands callbacks to its buttons through Offer, and ends
 * in Fill with title, text and icon. An action that doesn't apply is offered as an empty callback.
 * The bubbles for food and items act on whatever SelectionManager holds as picked, so Inject has
 * to come before their Init.
 */
#include "game/items/dormant/Bubbles.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/localization/Localization.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/Cell.h"
#include "game/player/effects/WindowView.h"
#include "game/ui/windows/WindowSignals.h"

namespace items {
namespace {

// Walks the views, not the effects, so that rows left from an earlier filling are switched off.
// With 3 views and 2 effects the third row is hidden; with 5 effects the last two find no view and
// aren't shown.
void ShowEffects(const std::vector<engine::Ref<EffectInfoView>>& views, const std::vector<player::WindowView>& effects,
                 framework::LocalizationManager& localization) {
    for (std::size_t i = 0; i < views.size(); ++i) {
        views[i]->Show(i < effects.size());
        if (i < effects.size())
            views[i]->Set(localization.Get(effects[i].Localization), effects[i].Value, effects[i].Icon);
    }
}

}  // namespace

void QuestStep::Set(const std::string& text, bool done) {
    _text->SetText(text);
    _done->SetActive(done);
}

// --- Of figures ---

void StationDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                              const std::string& level, const std::string& recipes) {
    _level->SetText(level);
    _recipes->SetText(recipes);
    Fill(title, text, icon);
}
void StationDescriptionConstruct::Init(const std::string& title, const std::string& text, const std::string& icon,
                                       const std::string& level, const std::string& recipes) {
    // The lambda reads _onBack at the press, so Inject may follow Init but has to come before the
    // button is used.
    Offer(_install, {this, [this] { _onBack->Fire(); }});
    StationDescription::Init(title, text, icon, level, recipes);
}
void ToolsDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                            const ToolFigures& figures) {
    _durability->SetText(figures.Durability);
    _level->SetText(figures.Level);
    _distance->SetText(figures.Distance);
    // Action() is virtual and is asked at the press, so the broken variant logs its own word
    // through this same line.
    Offer(_action, {this, [this] { engine::Log(std::string("[ToolsDescription] ") + Action()); }});
    Fill(title, text, icon);
}

void FoodDescriptionStatus::Show(bool on) { Object().SetActive(on); }
// Only a positive count gets the plus: 3 becomes "+3", while 0 stays "0".
void FoodDescriptionStatus::SetText(int count) { _count->SetText((count > 0 ? "+" : "") + engine::ToText(count)); }

// --- Of things that are his ---

void FoodDescription::Inject(SelectionManager& selection, framework::LocalizationManager& localization) {
    _selection = &selection;
    _localization = &localization;
}
void FoodDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                           const std::vector<player::WindowView>& effects, bool isForUse) {
    using Action = engine::Callback<>;
    // isForUse rules both buttons together: food that isn't for use can be neither eaten nor
    // removed from its bubble.
    Offer(_use, isForUse ? Action(this, [this] { _selection->OnConsume(); }) : Action());
    Offer(_remove, isForUse ? Action(_selection, &SelectionManager::OnRemove) : Action());
    // _localization is dereferenced here even when the list of effects is empty.
    ShowEffects(_effectViews, effects, *_localization);
    Fill(title, text, icon);
}

void ItemDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                           ItemBubbleActions actions) {
    // Worked out before OnRepair is moved away below, because the choice about equipping still
    // needs the answer.
    const bool isTrial = app::SaveFlags::SandboxEnabled, canMend = actions.OnRepair && !isTrial;
    const Cell* picked = _selection->Selected();
    // CanDrop is the caller's permission and the selection has its own say; both must agree before
    // there is a remove button.
    const bool canDrop = actions.CanDrop && _selection->IsSelectedDesctructable();
    Offer(_remove, canDrop ? engine::Callback<>(_selection, &SelectionManager::OnRemove) : engine::Callback<>());
    Offer(_make, isTrial ? engine::Callback<>() : std::move(actions.OnMake));
    Offer(_repair, canMend ? std::move(actions.OnRepair) : engine::Callback<>());
    // Repairing comes before equipping: with both callbacks set, only repair is offered. In the
    // sandbox canMend is false, so the same thing offers equip instead, and neither make nor
    // repair.
    Offer(_equip, canMend ? engine::Callback<>() : std::move(actions.OnEquip));
    // Selected() may give null, and then the count is left blank.
    _count->SetText(picked ? engine::ToText(picked->Quantity) : "");
    Fill(title, text, icon);
}
void ClothDescription::SetEffects(const std::vector<player::WindowView>& effects) {
    ShowEffects(_effectViews, effects, *_localization);
}

}  // namespace items

COMPONENT(items::SimpleDescription)
COMPONENT(items::LinkDescription)
COMPONENT(items::QuestStep)
COMPONENT(items::QuestDescription)
COMPONENT(items::StationDescription)
COMPONENT(items::StationDescriptionConstruct)
COMPONENT(items::ToolsDescription)
COMPONENT(items::ToolsDescriptionBroken)
COMPONENT(items::FoodDescriptionStatus)
COMPONENT(items::FoodDescription)
COMPONENT(items::ItemDescription)
COMPONENT(items::ClothDescription)
