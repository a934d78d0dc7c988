#pragma once
// The left half of the craft window: every recipe as a slot, in sections, and a button for each section above them.

#include "engine/time/Tween.h"
#include "engine/time/Value.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Container;
class Group;
class Image;
class Rectangle;
class Routine;
class ScrollView;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace items {
class RareView;
}
namespace ui {
class InteractableComponent;
class RedMarkerView;
}  // namespace ui

namespace craft {

class RecipeModel;

class CraftRecipeSlot final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _icon, _rareView, _redMarker, _selection, _interactableComponent, _dimmed)
    std::string Uid;  // of its recipe
    void Set(const RecipeModel& recipe);
    void ShowRedMarker(bool on) { _redMarker->SetActive(on); }
    void SetSelected(bool on) { _selection->SetActive(on); }
    void SetBlocked(bool on) override;  // what the player can't make yet is pale, and tells why when it is pressed

private:
    void OnEnable() override;
    engine::Ref<engine::Image> _icon;
    engine::Ref<items::RareView> _rareView;
    engine::Ref<engine::SceneObject> _redMarker, _selection;
    engine::Ref<ui::InteractableComponent> _interactableComponent;
    engine::Ref<engine::Group> _dimmed;
};

class CraftRecipeGroup final : public engine::Component {
public:
    FIELDS(_titleLocalization, _slotTemplate, _recipesRoot)
    std::string Uid;
    std::vector<engine::Ref<CraftRecipeSlot>> Slots;
    void Set(const std::string& group, const std::vector<RecipeModel*>& recipes, engine::Container& container);

private:
    engine::Ref<framework::TextLocalization> _titleLocalization;
    engine::Ref<engine::SceneObject> _slotTemplate;
    engine::Ref<engine::SceneObject> _recipesRoot;
};

class CraftGroupButtonView final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _redMark, _icon, _selection)
    std::string Uid;
    void SetIcon(const std::string& sprite);
    void SetSelected(bool on);
    void ShowRedMarker(int count);

private:
    engine::Ref<ui::RedMarkerView> _redMark;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::SceneObject> _selection;
    bool _isSelected = false;
};

class CraftRecipesPanel final : public ui::AbstractPanel {
public:
    void Inject(engine::Container& container) { _container = &container; }
    FIELDS_AFTER(ui::AbstractPanel, _groupButtonTemplate, _groupButtonsRoot, _groupTemplate, _groupsRoot, _scroll,
                 _dublonButton)
    void AddRecipesGroup(const std::string& group, const std::string& icon, const std::vector<RecipeModel*>& recipes);
    void Listen(engine::Callback<CraftRecipeSlot&> slot, engine::Callback<> dublons);
    void Unlisten() override;

    CraftRecipeSlot* TryGetSlot(const std::string& recipe) const;
    CraftGroupButtonView* TryGetGroupButton(const std::string& group) const;
    void ScrollToRecipe(const std::string& recipe);
    void ScrollToGroup(const std::string& group);
    const engine::Value<std::string>& CurrentGroup() const { return _currentGroup; }  // the topmost that he sees

private:
    void LateUpdate() override;
    engine::Routine Scroll(std::string recipe);
    void ScrollTo(const engine::Rectangle& place, const std::string& group);
    bool IsSeen(const engine::Rectangle& place) const;
    std::string FindCurrentGroup();
    engine::Container* _container = nullptr;
    engine::Ref<engine::SceneObject> _groupButtonTemplate, _groupTemplate, _groupButtonsRoot, _groupsRoot;
    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<ui::UISimpleButton> _dublonButton;  // there is none until the story opens the shop
    std::vector<engine::Ref<CraftGroupButtonView>> _groupButtons;
    std::vector<engine::Ref<CraftRecipeGroup>> _groups;
    engine::Value<std::string> _currentGroup;
    std::string _askedGroup;  // to which the list scrolls
    engine::Handle _finding;
    engine::Tween _scrolling;
};

}  // namespace craft
