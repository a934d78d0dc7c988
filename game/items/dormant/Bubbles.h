/*
 * Declares the bubbles that describe links, quests, stations, tools, food and items, all built on
 * BaseDescription. The plain ones pass a title and a text straight to Fill; the others add labels,
 * buttons or rows of effects and fill them in an Init of their own. Whatever a bubble needs from
 * outside arrives through Inject as a borrowed pointer, which starts out null. Inject therefore
 * comes first, then Init, and the injected object has to outlive the bubble's use of it.
 */
#pragma once
// Bubbles that nobody raises yet. What their buttons do, they do once the bubble has gone.

#include "game/items/bubbles/BaseDescription.h"

#include <vector>

namespace engine {
class SceneObject;
}
namespace framework {
class LocalizationManager;
}
namespace player {
struct WindowView;
}
namespace ui {
struct OnBack;
}

namespace items {

class EffectInfoView;
class SelectionManager;

// --- Of words ---

class SimpleDescription final : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription)
    void Init(const std::string& title, const std::string& text) { Fill(title, text); }
};
class LinkDescription final : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription)
    void Init(const std::string& title, const std::string& text) { Fill(title, text); }
};

class QuestStep final : public engine::Component {
public:
    FIELDS(_done, _text)
    void Set(const std::string& text, bool done);

private:
    engine::Ref<engine::SceneObject> _done;
    engine::Ref<engine::Text> _text;
};
// Init fills only the heading and the text. The steps are public, and whoever shows the quest sets
// each of them through QuestStep::Set.
class QuestDescription final : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription, Steps)
    std::vector<engine::Ref<QuestStep>> Steps;
    void Init(const std::string& title, const std::string& text) { Fill(title, text); }
};

// --- Of figures ---

class StationDescription : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription, _level, _recipes)
    void Init(const std::string& title, const std::string& text, const std::string& icon, const std::string& level,
              const std::string& recipes);

private:
    engine::Ref<engine::Text> _level, _recipes;
};
// Its Init hides the one of StationDescription and isn't virtual: called through a reference to
// the base, it would fill the texts but leave the install button without its callback.
class StationDescriptionConstruct final : public StationDescription {  // one that can be put up at once
public:
    void Inject(ui::OnBack& onBack) { _onBack = &onBack; }
    FIELDS_AFTER(StationDescription, _install)
    void Init(const std::string& title, const std::string& text, const std::string& icon, const std::string& level,
              const std::string& recipes);

private:
    engine::Ref<ui::UISimpleButton> _install;
    ui::OnBack* _onBack = nullptr;
};

// Finished texts, put on the labels as they stand; any units or formatting must already be in
// them.
struct ToolFigures {
    std::string Durability, Level, Distance;
};
class ToolsDescription : public BaseDescription {
public:
    FIELDS_AFTER(BaseDescription, _durability, _level, _distance, _action)
    void Init(const std::string& title, const std::string& text, const std::string& icon, const ToolFigures& figures);

protected:
    // The word that goes into the log line when the button is pressed. A subclass changes only
    // this and keeps the whole of Init.
    virtual const char* Action() const { return "upgrade"; }

private:
    engine::Ref<engine::Text> _durability, _level, _distance;
    engine::Ref<ui::UISimpleButton> _action;  // only tells the log
};
class ToolsDescriptionBroken final : public ToolsDescription {
public:
    FIELDS_AFTER(ToolsDescription)

private:
    const char* Action() const override { return "repair"; }
};

// "+3" on something to eat.
class FoodDescriptionStatus final : public engine::Component {
public:
    FIELDS(_count)
    void Show(bool on);
    void SetText(int count);

private:
    engine::Ref<engine::Text> _count;
};

// --- Of things that are his ---

class FoodDescription final : public BaseDescription {
public:
    // Needed before Init, which uses the localization for the effects, and before a press, which
    // uses the selection.
    void Inject(SelectionManager& selection, framework::LocalizationManager& localization);
    FIELDS_AFTER(BaseDescription, _use, _remove, _effectViews)
    void Init(const std::string& title, const std::string& text, const std::string& icon,
              const std::vector<player::WindowView>& effects, bool isForUse);

private:
    engine::Ref<ui::UISimpleButton> _use, _remove;
    // One view for each row the bubble can show. Their number sets the limit, since no views are
    // added at run time.
    std::vector<engine::Ref<EffectInfoView>> _effectViews;
    SelectionManager* _selection = nullptr;
    framework::LocalizationManager* _localization = nullptr;
};

// Dropping is a mere flag because the bubble calls SelectionManager::OnRemove itself; the other
// actions are supplied by the caller.
struct ItemBubbleActions {  // one that is missing has no button
    bool CanDrop = false;
    engine::Callback<> OnMake, OnRepair, OnEquip;
};
class ItemDescription : public BaseDescription {
public:
    // Init asks the selection for the picked cell in every case, so this can't be left out even
    // for a thing without buttons.
    void Inject(SelectionManager& selection) { _selection = &selection; }
    FIELDS_AFTER(BaseDescription, _remove, _make, _repair, _equip, _count)
    void Init(const std::string& title, const std::string& text, const std::string& icon, ItemBubbleActions actions);

private:
    engine::Ref<ui::UISimpleButton> _remove, _make, _repair, _equip;
    engine::Ref<engine::Text> _count;
    SelectionManager* _selection = nullptr;
};
// An item bubble with rows of effects. Init doesn't know about them, so SetEffects has to be
// called as well, or the rows keep what they showed before.
class ClothDescription final : public ItemDescription {
public:
    // Hides the Inject of ItemDescription, so the selection must be given by a call to
    // ItemDescription::Inject. Both are needed: one for Init, this one for SetEffects.
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ItemDescription, _effectViews)
    void SetEffects(const std::vector<player::WindowView>& effects);

private:
    std::vector<engine::Ref<EffectInfoView>> _effectViews;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace items
