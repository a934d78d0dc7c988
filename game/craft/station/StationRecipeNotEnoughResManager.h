/*
 * Declares the window for a recipe that lacks ingredients, as a view and its manager. The view
 * knows cells, texts and buttons but no rules about recipes; the manager takes a
 * StationRecipeNotEnoughResValue, keeps it while the window is in use and passes its parts on to
 * the view.
 */
#pragma once
#include "game/craft/station/StationRecipeNotEnoughResValue.h"
#include "game/ui/windows/WindowManager.h"

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace items {
class UIUpgradableResultSlot;
}
namespace stations {
class Stations;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace craft {

// Passive: it shows what its setters are given and hands presses to the two callbacks from Listen.
class StationRecipeNotEnoughResView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _cost, _cells, _recipeIcon, _closeButton, _buyButton, _impossibleButton,
                 _words)
    void Listen(engine::Callback<> buy, engine::Callback<> close);
    void Unlisten() override;
    void SetIcon(const std::string& icon);
    void SetCost(int dublons);
    void SetQuestion(const std::string& id);
    void SetItems(const std::vector<items::Ingredient>& missing);

private:
    engine::Ref<engine::Text> _cost;
    // A fixed set; SetItems shows no more missing items than there are cells.
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _cells;
    engine::Ref<engine::Image> _recipeIcon;
    engine::Ref<ui::UISimpleButton> _closeButton, _buyButton;
    engine::Ref<engine::SceneObject> _impossibleButton;  // in place of _buyButton when that is too dear
    engine::Ref<framework::TextLocalization> _words;
};

// What a station's recipe lacks, and what the rest costs.
class StationRecipeNotEnoughResManager final
    : public engine::Extends<ui::WindowManager<StationRecipeNotEnoughResView>, ui::IPopUp,
                             ui::IOpen<StationRecipeNotEnoughResValue>> {
public:
    StationRecipeNotEnoughResManager(StationRecipeNotEnoughResView* view, stations::Stations& stations)
        : Extends(view), _stations(stations) {}
    void Open(StationRecipeNotEnoughResValue value) override;
    void Listen() override;

private:
    // Held by reference, so it has to outlive the manager.
    stations::Stations& _stations;
    // Owns the callback and the list of missing items from the last Open, so the caller needn't
    // keep them.
    StationRecipeNotEnoughResValue _value;
};

}  // namespace craft
