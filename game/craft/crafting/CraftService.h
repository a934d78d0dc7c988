#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"
#include "engine/core/Global.h"
#include "game/craft/crafting/CraftPayments.h"
#include "game/craft/window/CraftOpenValue.h"

#include <string>

namespace app {
struct AddExperience;
}
namespace ui {
struct AlertsShow;
}

namespace craft {

class CraftBuildingService;
class CraftCounterService;
class CraftExtendBuildingService;
class CraftItemService;

struct CraftState {
    static inline engine::Global<bool> IsHardCurrencyCraft{false};  // whether the latest craft was paid so
    // What the craft window shows when it opens, or comes back.
    static inline engine::Global<CraftOpenValue> OpenUid{{}, engine::Renew::WithScene};
};

struct CraftServiceNeeds {
    using FromContainer = void;
    engine::Named<ICraftResourceSpendService, "Ingredients"> _ingredients;
    engine::Named<ICraftResourceSpendService, "HardCurrency"> _hardCurrency;
    engine::Named<ICraftResourceSpendService, "Video"> _video;
    CraftItemService& _craftItemService;
    CraftBuildingService& _craftBuildingService;
    CraftExtendBuildingService& _craftExtendBuildingService;
    CraftCounterService& _craftCounterService;
    app::AddExperience& _addExperience;
    ui::AlertsShow& _alertsShow;
    ads::AnalyticsRaft& _analyticsRaft;
};

// Makes what a recipe tells: looks whether it can be paid, delivers it, and then takes the price, all in one frame.
// For a thing, one of the two callbacks runs.
class CraftService final : public engine::Implements<>, CraftServiceNeeds {
public:
    explicit CraftService(CraftServiceNeeds needs) : CraftServiceNeeds(needs) {}
    void CraftForIngredients(const items::Recipe& recipe, engine::Callback<> onCrafted, engine::Callback<> onNoSpace) {
        Craft(recipe, *_ingredients, std::move(onCrafted), std::move(onNoSpace));
    }
    void CraftForHardCurrency(const items::Recipe& recipe, engine::Callback<> onCrafted, engine::Callback<> onNoSpace) {
        Craft(recipe, *_hardCurrency, std::move(onCrafted), std::move(onNoSpace));
    }
    void CraftForVideo(const items::Recipe& recipe, engine::Callback<> onCrafted, engine::Callback<> onNoSpace) {
        Craft(recipe, *_video, std::move(onCrafted), std::move(onNoSpace));  // he has seen it
    }
    bool HasRoomFor(const items::Recipe& recipe) const;  // asked before a video is shown for it

private:
    void Craft(const items::Recipe& recipe, ICraftResourceSpendService& payment, engine::Callback<> onCrafted,
               engine::Callback<> onNoSpace);
    void DeliverThing(const items::Recipe& recipe, ICraftResourceSpendService& payment, engine::Callback<> onCrafted,
                      engine::Callback<> onNoSpace);
    void DeliverPieces(const items::Recipe& recipe, ICraftResourceSpendService& payment, bool withPosSearch);
    void Complete(const items::Recipe& recipe, int amount, const std::string& payment);
};

}  // namespace craft
