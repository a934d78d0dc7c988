// The quick ways out of need: some of it for a video, all of it for dublons, or the recipe of the missing tool.

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/consuming/Consume.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/burner/FuelSettings.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <cmath>

namespace craft {
class CraftMainWindowManager;
}

namespace chains {

struct UsefulHintActionNeeds {
    using FromContainer = void;
    ads::AdvertiseShow& _adverts;
    ui::PauseSettings& _pauseSettings;
    money::DublonSignals _dublons;
    framework::IDataService& _dataService;
};

class UsefulHintAction : public engine::Implements<IUsefulHintAction>, protected UsefulHintActionNeeds {
public:
    virtual ~UsefulHintAction() = default;
    UsefulHintsType Type() const final { return _type; }
    void OnVideo() final {
        _pauseSettings.Fire(true);
        const engine::Callback<ads::Result> onComplete(this, [this](ads::Result result) {
            _pauseSettings.Fire(false);
            if (result == ads::Result::Success) GiveForGood(20);
        });
        _adverts.ShowVideo("useful_hint", onComplete, _name);
    }
    int Price() const override { return 0; }
    void OnDublon() final {  // also when he has to buy the dublons first
        if (Price() < 1) return;
        const engine::Callback<> give(this, [this] { GiveForGood(100); });
        _dublons.SubtractExtended.Fire(
            {.Dublon = Price(), .OnEnough = give, .OnBuyOffer = give, .Placement = "useful_hint." + _name});
    }
    bool HasNormal() const override { return false; }
    void OnNormal() override {}

protected:
    // The name is what the advert's statistics call it.
    UsefulHintAction(UsefulHintsType type, std::string name, const UsefulHintActionNeeds& needs)
        : UsefulHintActionNeeds(needs), _type(type), _name(std::move(name)) {}

    virtual void Give(int percent) = 0;

private:
    void GiveForGood(int percent) {  // a kill takes nothing back that was paid
        Give(percent);
        _dataService.Save();
    }
    const UsefulHintsType _type;
    const std::string _name;
};

// --- Things ---

class ItemUsefulHintAction : public UsefulHintAction {
protected:
    ItemUsefulHintAction(UsefulHintsType type, std::string name, const UsefulHintActionNeeds& needs,
                         app::AddItemGroup& addItemGroup, std::string item, int quantity)
        : UsefulHintAction(type, std::move(name), needs),
          _item(std::move(item)),
          _addItemGroup(addItemGroup),
          _quantity(quantity) {}
    const std::string _item;

private:
    void Give(int) final {
        items::AddItemData data{
            .Items = {_item, _quantity}, .Placement = "useful_hint", .IfNotEnoughPlaceThenSendToMail = true};
        _addItemGroup.Fire(data);
    }
    app::AddItemGroup& _addItemGroup;
    const int _quantity;
};

class LogUsefulHintAction final : public ItemUsefulHintAction {
public:
    LogUsefulHintAction(UsefulHintActionNeeds needs, app::AddItemGroup& addItemGroup)
        : ItemUsefulHintAction(UsefulHintsType::Log, "add_log", needs, addItemGroup, "Log", 10) {}
};

struct ToolUsefulHintNeeds {
    using FromContainer = void;
    app::AddItemGroup& _addItemGroup;
    craft::RecipesState& _recipes;
    ui::WindowsController& _windows;
};
class AxeUsefulHintAction : public ItemUsefulHintAction {
public:
    AxeUsefulHintAction(UsefulHintActionNeeds needs, ToolUsefulHintNeeds own)
        : AxeUsefulHintAction(needs, own, UsefulHintsType::Axe, "BigAxe") {}
    bool HasNormal() const final {
        const craft::RecipeModel* recipe = _recipes.GetRecipe(_item);
        return recipe && recipe->IsAvailable;
    }
    void OnNormal() final {
        _recipes.TrySelectRecipe(_item);
        _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire(
            {.TabSwitch = {}, .Recipe = _item});
    }

protected:
    AxeUsefulHintAction(const UsefulHintActionNeeds& needs, const ToolUsefulHintNeeds& own, UsefulHintsType type,
                        std::string tool)
        : ItemUsefulHintAction(type, "create_axe", needs, own._addItemGroup, std::move(tool), 1),
          _recipes(own._recipes),
          _windows(own._windows) {}

private:
    craft::RecipesState& _recipes;
    ui::WindowsController& _windows;
};
class PickaxeUsefulHintAction final : public AxeUsefulHintAction {
public:
    PickaxeUsefulHintAction(UsefulHintActionNeeds needs, ToolUsefulHintNeeds own)
        : AxeUsefulHintAction(needs, own, UsefulHintsType::PickAxe, "PickAxe") {}
};

// --- What the body lacks ---

class ScaleUsefulHintAction : public UsefulHintAction {
public:
    int Price() const final { return 20; }

protected:
    ScaleUsefulHintAction(UsefulHintsType type, std::string name, const UsefulHintActionNeeds& needs,
                          player::ICharacteristicManager& characteristics, std::string scale)
        : UsefulHintAction(type, std::move(name), needs), _characteristics(characteristics), _scale(std::move(scale)) {}
    void Raise(float from, float by, float max) {
        const float goal = std::max(from, std::min(max, from + std::nearbyint(by)));
        _characteristics.Change(_scale, {.Type = player::EffectType::increment,
                                         .Goal = static_cast<int>(std::nearbyint(goal)),
                                         .Value = static_cast<int>(std::nearbyint(goal - from)),
                                         .Source = "useful_hint"});
    }

private:
    void Give(int percent) override {
        if (const auto* scale = _characteristics.GetCharacteristic(_scale))
            Raise(static_cast<float>(scale->Value()), static_cast<float>(percent), 100);
    }
    player::ICharacteristicManager& _characteristics;
    const std::string _scale;
};
class FoodUsefulHintAction final : public ScaleUsefulHintAction {
public:
    FoodUsefulHintAction(UsefulHintActionNeeds needs, player::ICharacteristicManager& characteristics)
        : ScaleUsefulHintAction(UsefulHintsType::Food, "food", needs, characteristics, "Hunger") {}
};
class WaterUsefulHintAction final : public ScaleUsefulHintAction {
public:
    WaterUsefulHintAction(UsefulHintActionNeeds needs, player::ICharacteristicManager& characteristics)
        : ScaleUsefulHintAction(UsefulHintsType::Water, "water", needs, characteristics, "Thirst") {}
};
class HealthUsefulHintAction final : public ScaleUsefulHintAction {
public:
    HealthUsefulHintAction(UsefulHintActionNeeds needs, player::ICharacteristicManager& characteristics,
                           player::IHealth& health, app::StatisticsAdd& statisticsAdd)
        : ScaleUsefulHintAction(UsefulHintsType::Health, "health", needs, characteristics, "Health"),
          _health(health),
          _statisticsAdd(statisticsAdd) {}

private:
    void Give(int percent) override {
        const float max = _health.GetMax();
        Raise(_health.GetCurrent(), max * static_cast<float>(percent) / 100, max);
        _statisticsAdd.Fire("item.use.MedKit", 1);  // who bleeds was promised one, which stops that, too
    }
    player::IHealth& _health;
    app::StatisticsAdd& _statisticsAdd;
};

class AntidotUsefulHintAction final : public UsefulHintAction {
public:
    AntidotUsefulHintAction(UsefulHintActionNeeds needs, app::StatisticsAdd& statisticsAdd, app::Consume& consume,
                            items::Items& items)
        : UsefulHintAction(UsefulHintsType::Antidot, "antidot", needs),
          _statisticsAdd(statisticsAdd),
          _consume(consume),
          _items(items) {}
    int Price() const override { return 5; }

private:
    void Give(int) override {
        _statisticsAdd.Fire("item.use.Antidot", 1);
        _consume.Fire(*_items.Get("Antidot"));
    }
    app::StatisticsAdd& _statisticsAdd;
    app::Consume& _consume;
    items::Items& _items;
};

// --- What the raft lacks ---

class FuelUsefulHintAction final : public UsefulHintAction {
public:
    FuelUsefulHintAction(UsefulHintActionNeeds needs, stations::BurnerManager& burner, stations::FuelSettings& settings)
        : UsefulHintAction(UsefulHintsType::Fuel, "fuel", needs), _burner(burner), _settings(settings) {}
    int Price() const override { return _settings.CostHint; }

private:
    void Give(int percent) override { _burner.AddPercentFuel(percent); }
    stations::BurnerManager& _burner;
    stations::FuelSettings& _settings;
};

}  // namespace chains

SERVICE(chains::AntidotUsefulHintAction)
SERVICE(chains::AxeUsefulHintAction)
SERVICE(chains::FoodUsefulHintAction)
SERVICE(chains::FuelUsefulHintAction)
SERVICE(chains::HealthUsefulHintAction)
SERVICE(chains::LogUsefulHintAction)
SERVICE(chains::PickaxeUsefulHintAction)
SERVICE(chains::WaterUsefulHintAction)
