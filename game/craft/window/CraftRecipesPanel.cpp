#include "game/craft/window/CraftRecipesPanel.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Routine.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/craft/attention/PossibleRecipesManager.h"
#include "game/craft/recipes/RecipeModel.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/artefacts/RareView.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/RedMarkerView.h"

#include <algorithm>
#include <ranges>

namespace craft {

static constexpr float paleAlpha = 0.33f, scrollTime = 0.25f, chosenScale = 1.2f;
static constexpr float groupHead = 60, scrollMargin = 44;  // units below the upper edge

// --- A recipe ---

void CraftRecipeSlot::Set(const RecipeModel& recipe) {
    Uid = recipe.Uid;
    _interactableComponent->SetComponentUid("Craft_" + Uid);
    ui::UISupport::SetSprite(_icon.Get(), recipe.DbValue->Icon);
    _rareView->Show(recipe.DbValue->Result.Rare);
    ShowRedMarker(recipe.IsAttentionRequired);
    SetSelected(false);
}
void CraftRecipeSlot::SetBlocked(bool on) { _dimmed->SetAlpha(on ? paleAlpha : 1); }
void CraftRecipeSlot::OnEnable() {
    ui::UISimpleButton::OnEnable();
    SetBlocked(PossibleRecipesManager::IsProhibited(Uid));
}

void CraftRecipeGroup::Set(const std::string& group, const std::vector<RecipeModel*>& recipes,
                           engine::Container& container) {
    Uid = group;
    _titleLocalization->Set("Craft.TabSwitch." + group);
    for (const RecipeModel* recipe : recipes) {
        Slots.emplace_back(
            engine::Instantiate(container, *_slotTemplate, {.Parent = &*_recipesRoot}).Get<CraftRecipeSlot>());
        Slots.back()->Set(*recipe);
    }
}

void CraftGroupButtonView::SetIcon(const std::string& sprite) { ui::UISupport::SetSprite(_icon.Get(), sprite); }
void CraftGroupButtonView::SetSelected(bool on) {
    if (std::exchange(_isSelected, on) == on) return;
    _selection->SetActive(on);
    GetWorld().Get<engine::Tweens>().Scale(_icon->GetTransform(), on ? chosenScale : 1, scrollTime);
}
void CraftGroupButtonView::ShowRedMarker(int count) { _redMark->Set(count); }

// --- The list ---

void CraftRecipesPanel::AddRecipesGroup(const std::string& group, const std::string& icon,
                                        const std::vector<RecipeModel*>& recipes) {
    auto& section = engine::Instantiate(*_container, *_groupTemplate, {.Parent = &*_groupsRoot});
    _groups.emplace_back(section.Get<CraftRecipeGroup>());
    _groups.back()->Set(group, recipes, *_container);

    auto& button = engine::Instantiate(*_container, *_groupButtonTemplate, {.Parent = &*_groupButtonsRoot});
    _groupButtons.emplace_back(button.Get<CraftGroupButtonView>());
    _groupButtons.back()->Uid = group;
    _groupButtons.back()->SetIcon(icon);
}

void CraftRecipesPanel::Listen(engine::Callback<CraftRecipeSlot&> slot, engine::Callback<> dublons) {
    _dublonButton->Object().SetActive(!app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop));
    _dublonButton->Listen(std::move(dublons));
    for (auto& group : _groups)
        for (auto& each : group->Slots) each->Listen({this, [slot, pressed = each.Get()] { slot(*pressed); }});
    for (auto& button : _groupButtons) button->Listen({this, [this, group = button->Uid] { ScrollToGroup(group); }});
}
void CraftRecipesPanel::Unlisten() {
    _dublonButton->Unlisten();
    for (auto& group : _groups)
        for (auto& each : group->Slots) each->Unlisten();
    for (auto& button : _groupButtons) button->Unlisten();
}

CraftRecipeSlot* CraftRecipesPanel::TryGetSlot(const std::string& recipe) const {
    for (const auto& group : _groups)
        for (const auto& slot : group->Slots)
            if (slot->Uid == recipe) return slot.Get();
    return nullptr;
}
CraftGroupButtonView* CraftRecipesPanel::TryGetGroupButton(const std::string& group) const {
    for (const auto& button : _groupButtons)
        if (button->Uid == group) return button.Get();
    return nullptr;
}

void CraftRecipesPanel::ScrollToRecipe(const std::string& recipe) {
    if (!Object().ActiveInScene()) return;
    _finding.Cancel();  // the last one asked for counts
    _finding = GetWorld().Get<engine::Routines>().Start(this, Scroll(recipe));
}
engine::Routine CraftRecipesPanel::Scroll(std::string recipe) {
    co_await engine::FrameEnd();  // a list that has just opened has its size by then
    for (const auto& group : _groups)
        for (const auto& slot : group->Slots)
            if (slot->Uid == recipe && !IsSeen(*slot->GetRectangle())) ScrollTo(*slot->GetRectangle(), group->Uid);
}
// Whether the list needn't scroll there, though a rim may be cut off: nothing moves away under his finger when the
// window comes back.
bool CraftRecipesPanel::IsSeen(const engine::Rectangle& place) const {
    const engine::Rectangle& view = *_scroll->GetRectangle();
    const auto corners = place.Corners();
    const auto sees = [&](float share) {
        return view.LocalRect().Contains(view.PointToLocal(engine::Lerp(corners[0], corners[2], share)).xy());
    };
    return sees(0.2f) && sees(0.8f);
}
void CraftRecipesPanel::ScrollToGroup(const std::string& group) {
    for (const auto& each : _groups)
        if (each->Uid == group) ScrollTo(*each->GetRectangle(), group);
}
void CraftRecipesPanel::ScrollTo(const engine::Rectangle& place, const std::string& group) {
    _askedGroup = group;
    const engine::Rectangle& content = *_scroll->Content();
    const float hidden = content.Height() - _scroll->GetRectangle()->Height();
    if (hidden <= 0) return;
    const float above = content.LocalRect().Max().y - content.PointToLocal(place.Corners()[1]).y - scrollMargin;
    const float share = 1 - std::clamp(above / hidden, 0.f, 1.f);
    _scroll->SetVelocity({});
    _scrolling.Kill();
    _scrolling = GetWorld().Get<engine::Tweens>().Number(this, _scroll->Position().y, share, scrollTime,
                                                         [this](float to) { _scroll->SetVerticalPosition(to); });
}

// The last section whose head has passed the upper edge, or is about to. Where the list ends before, it is the section
// that was asked for.
std::string CraftRecipesPanel::FindCurrentGroup() {
    const bool isAtEnd = _scroll->Position().y < 0.01f;
    if (!_scrolling.Playing() && !isAtEnd) _askedGroup.clear();
    if (!_askedGroup.empty()) return _askedGroup;
    const engine::Rectangle& view = *_scroll->GetRectangle();
    const float edge = view.LocalRect().Max().y - groupHead;
    for (const auto& group : _groups | std::views::reverse)
        if (view.PointToLocal(group->GetRectangle()->Corners()[1]).y >= edge) return group->Uid;
    return *_currentGroup;
}
void CraftRecipesPanel::LateUpdate() {
    if (!_scroll) return;
    _currentGroup = FindCurrentGroup();
    for (auto& button : _groupButtons) button->SetSelected(button->Uid == *_currentGroup);
}

}  // namespace craft

COMPONENT(craft::CraftRecipeSlot)
COMPONENT(craft::CraftRecipeGroup)
COMPONENT(craft::CraftGroupButtonView)
COMPONENT(craft::CraftRecipesPanel)
