/*
 * Declares a station panel with a list of recipes, the cell that shows one of them, and the
 * manager behind it. A click travels from a cell through the panel to the manager as an index, and
 * the manager changes the station and tells the panel what to show. That index is the recipe's
 * place in the station's list, so cells and recipes must keep the same order.
 */
#pragma once
#include "game/stations/timed/StationStorageManager.h"

#include <vector>

namespace app {
struct StatisticsInc;
}
namespace engine {
class Image;
class Slider;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class StackContainer;
}

namespace stations {

// A recipe to choose: what it makes, from what, and whether all of that is there.
class UIRecipieCell final : public engine::Component {
public:
    FIELDS(_recipieIcon, _recipieLable, _resources, _blockedSprite, _button)
    void Set(const StationRecipe& recipe, const std::string& name, bool canCreate);
    // Switches the sign alone; the button goes on listening.
    void CanCreate(bool can);
    void Listen(engine::Callback<> onClick);
    void Unlisten();

private:
    engine::Ref<engine::Image> _recipieIcon;
    engine::Ref<engine::Text> _recipieLable;
    // Filled in the order of the recipe's Consume.
    std::vector<engine::Ref<engine::Image>> _resources;
    engine::Ref<engine::SceneObject> _blockedSprite;
    engine::Ref<ui::UISimpleButton> _button;
};

// Unlisten drops what ListenRecipes sets, so a button added to one belongs in the other too.
class UIManufacturePanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _recipiesPanel, _stationPanel, _recipies, _reciepts, _timer, _progress)
    void ListenRecipes(engine::Callback<> onRecipes, engine::Callback<int> onRecipe);
    void Unlisten() override;
    bool RecipieWindowOpen() const;
    void OpenRecipiesPanel() { ShowRecipes(true); }
    void OpenCraftWindow(const StationRecipe* recipe) override;
    void SetRecipes(const std::vector<StationRecipe>& recipes, const items::StackContainer& inventory,
                    const framework::LocalizationManager& localization);
    // left falls from 1 at the start of a batch towards 0.
    void Set(std::int64_t seconds, float left);
    void ShowRecipiesButton(bool show);

private:
    // Sets both panels at once, so one is off when the other is on.
    void ShowRecipes(bool show);
    engine::Ref<engine::SceneObject> _recipiesPanel, _stationPanel;
    // Their number limits how many recipes can be shown.
    std::vector<engine::Ref<UIRecipieCell>> _recipies;
    engine::Ref<ui::UISimpleButton> _reciepts;
    engine::Ref<engine::Text> _timer;
    engine::Ref<engine::Slider> _progress;
};

// A station that turns what is put into it into something else. No table row is of its kind.
class ManufactureManager final : public StationStorageManager {
public:
    ManufactureManager(UIManufacturePanel* view, StationStorageManagerNeeds needs,
                       framework::LocalizationManager& localization, app::StatisticsInc& statisticsInc)
        : StationStorageManager(view, needs), _view(view), _localization(localization), _statisticsInc(statisticsInc) {}
    std::string Uid() const override { return "Manufacture"; }

private:
    void Begin() override;
    void EverySecond() override;
    void Refresh() override;
    bool Takes(int cell, const items::CellContent& offered) const override;
    bool GivesByHand() const override { return false; }
    void OnPut(const std::string& item) override;
    void OnRecipes();
    void OnRecieptSelect(int recipe);
    void OnSpeedUp();
    // The panel that the base was given, kept under its own type for the calls the base doesn't
    // know.
    const engine::Ref<UIManufacturePanel> _view;
    // Like _statisticsInc a reference, so it must outlive the manager.
    framework::LocalizationManager& _localization;
    app::StatisticsInc& _statisticsInc;
};

}  // namespace stations
