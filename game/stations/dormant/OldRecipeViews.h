#pragma once
// Pieces of older windows of stations: a button that makes things, what these take, and lists to choose from. No window
// has any.

#include "engine/gui/PointerEvents.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Group;
class Text;
struct Sprite;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class RareView;
struct Item;
struct Recipe;
}  // namespace items

namespace stations {

// A button that first shows how it is pressed, and then makes something.
class UICraftButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _anim, _image, _label, _active, _deactive)
    OPERATIONS(OnAnimationDone)
    void SetActive(bool active);
    void ListenCraft(engine::Callback<> onCraftStart, engine::Callback<> onDone);
    void Unlisten() override;  // what was begun is done at once
    void OnAnimationDone();

private:
    engine::Ref<engine::Animator> _anim;
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _label;
    std::shared_ptr<engine::Sprite> _active, _deactive;
    engine::Callback<> _actionDone;
    bool _isActive = false, _isPlaying = false;
};

// Shows an ingredient as "have/need", in red when it is too little.
class UICraftResource final : public engine::Component {
public:
    FIELDS(_icon, _background, _label)
    void Set(const std::string& icon, const std::string& background, int require, int total) const;
    void ShowEmpty() const;

private:
    engine::Ref<engine::Image> _icon, _background;
    engine::Ref<engine::Text> _label;
};

// An entry of a list.
class UIRecipeSlot : public engine::Component, public engine::IPointerClick {
public:
    FIELDS(_icon, _name, _selection)
    void Set(const std::string& header, const std::string& icon) const;
    void Listen(int index, engine::Callback<int> onSelect);
    void Unlisten() { _onSelect = {}; }
    void Select(bool on) const;
    void OnPointerClick(engine::PointerEvent&) override { _onSelect(_index); }

protected:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::SceneObject> _selection;

private:
    int _index = 0;
    engine::Callback<int> _onSelect;
};

// An entry that may be locked, and shows how rare its product is.
class UIRecipeUpgradableSlot final : public UIRecipeSlot {
public:
    FIELDS_AFTER(UIRecipeSlot, _alpha, _lock, _rareView)
    void SetItem(const items::Item& item, const std::string& header, int rare, bool isLocked);
    const items::Item* GetItem() const { return _item; }

private:
    engine::Ref<engine::Group> _alpha;
    engine::Ref<engine::SceneObject> _lock;
    engine::Ref<items::RareView> _rareView;
    const items::Item* _item = nullptr;
};

class UIRecipesPanel final : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::AbstractPanel, _recipePrefab, _recipesContainer)
    void SetRecipes(const std::vector<const items::Recipe*>& recipes);
    void Listen(engine::Callback<int> onSelect);
    void Unlisten() override;
    void Select(int index);
    void Deselect() { Select(-1); }

private:
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<UIRecipeSlot> _recipePrefab;
    engine::Ref<engine::SceneObject> _recipesContainer;
    std::vector<engine::Ref<UIRecipeSlot>> _recipes;  // those left over are hidden
    engine::Callback<int> _onSelect;
};

}  // namespace stations
