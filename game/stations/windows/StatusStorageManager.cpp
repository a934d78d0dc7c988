/*
 * Draws the panel of one station and lets the player pay for its next level. The manager takes the
 * current station when it is attached, hooks up the two buttons, and turns the station's level,
 * the player's health and the contents of the backpack into texts and flags for the view. A press
 * on upgrade goes out as a request with the price and a callback; that callback removes the items,
 * raises the level and draws everything anew. Levels count from 0 and index the list of upgrades.
 */
#include "game/stations/windows/StatusStorageManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/player/health/IHealth.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/upgrades/StationUpgradeSuccessfully.h"
#include "game/stations/windows/DescriptionPanel.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

// Serves as the icon's name in both SetStatusInfo and ShowPowerUps and as the key of the status
// text, so a change here moves all three.
constexpr const char* Status = "Health";  // that such a station is good for

// --- The view ---

void UIStatusStoragePanel::Listen(engine::Callback<> onUpgrade, engine::Callback<> onVideoHealth) {
    _upgrade->Listen(std::move(onUpgrade)), _statusVideo->Listen(std::move(onVideoHealth));
}
void UIStatusStoragePanel::Unlisten() { _upgrade->Unlisten(), _statusVideo->Unlisten(); }
void UIStatusStoragePanel::Show(const std::string& name, const std::string& level, const std::string& description,
                                const std::string& icon) {
    _name->SetText(name);
    // Both descriptions are filled every time, so that ShowPowerUps and HidePowerUps need only
    // switch which one is visible.
    _description1->Set(level, icon, description), _description2->Set(level, icon, description);
}
void UIStatusStoragePanel::ShowPowerUps(const std::string& bonusBefore, const std::string& bonusAfter, int level,
                                        const std::string& icon, bool forVideo) {
    _powerUps->Object().SetActive(true);
    _powerUps->Initialize(bonusBefore, bonusAfter, level);
    _powerUps->Initialize(icon, forVideo, "", "");
    _description1->Object().SetActive(true), _description2->Object().SetActive(false);
}
void UIStatusStoragePanel::SetStatusInfo(const std::string& value, const std::string& icon, const std::string& status,
                                         bool isVideoButton) {
    ui::UISupport::SetSprite(_statusImage.Get(), icon);
    _statusValue->SetText(value), _statusText->SetText(status);
    _statusVideo->Object().SetActive(isVideoButton);
}
void UIStatusStoragePanel::HidePowerUps() {
    _powerUps->Object().SetActive(false);
    _description1->Object().SetActive(false), _description2->Object().SetActive(true);
}
void UIStatusStoragePanel::ShowPanel(const std::vector<items::Ingredient>& ingredients,
                                     const items::StackContainer& inventory) {
    // Goes over the slots, not the ingredients: with two ingredients and four slots, slots 0 and 1
    // are filled and 2 and 3 are hidden. An ingredient without an Item hides its slot too.
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        const items::Ingredient* need = i < ingredients.size() ? &ingredients[i] : nullptr;
        _slots[i]->Show(need && need->Item);
        if (need && need->Item) _slots[i]->Set(*need->Item, need->Amount, need->Rare, inventory.Count(need->Thing));
    }
    _maxLevel->SetActive(false), _upgradePanel->SetActive(true);
}
void UIStatusStoragePanel::HidePanel() { _maxLevel->SetActive(true), _upgradePanel->SetActive(false); }

// --- Its manager ---

void StatusStorageManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _instance = _stationManager.Current;
}
void StatusStorageManager::Listen() {
    _view->Listen({this, &StatusStorageManager::OnUpgrade},
                  {this, [this] { _advertise.ShowVideo("restoring", engine::Callback<>(), "health"); }});
    if (_instance) Show();
}
void StatusStorageManager::Show() {
    const std::string& station = _instance->Name();
    const int level = _instance->Level();
    _view->SetStatusInfo(
        engine::Format("{0}/{1}", engine::ToInt(_health.GetCurrent()), engine::ToInt(_health.GetMax())), Status,
        _localization.Get("Body", Status), _advertise.IsVideoReady());
    _view->Show(engine::Upper(_localization.Get(station, "Name")), _localization.GetText("Crafting.Level", level + 1),
                _localization.Get(station, "Description"), _instance->Model.Icon);
    // With three upgrades, levels 0 to 2 have a price at Upgrades()[level]; at level 3 there is
    // none, so this check has to come before the index below.
    if (level >= static_cast<int>(_instance->Upgrades().size())) {
        _view->HidePowerUps();
        return _view->HidePanel();
    }
    // At level 2 this shows +20% before and +30% after, with 3 as the level.
    _view->ShowPowerUps(engine::Format("+{0}%", level * 10), engine::Format("+{0}%", (level + 1) * 10), level + 1,
                        Status, _advertise.IsVideoReady());
    _view->ShowPanel(_instance->Upgrades()[level].Ingredients, _backpacks.GetInventoryWithBags());
}
void StatusStorageManager::OnUpgrade() {
    const int level = _instance ? _instance->Level() : 0;
    if (!_instance || level >= static_cast<int>(_instance->Upgrades().size())) return;
    const auto& price = _instance->Upgrades()[level].Ingredients;
    // The level is copied and the price held by reference, so the station's upgrade list has to
    // stay in place until the callback has run. The copy lets the callback notice that this level
    // has already been paid for.
    const auto onEnough = [this, level, &price] {
        if (_instance->Level() != level) return;  // it was improved meanwhile
        // The items go first, while the price still matches the station's level; Show comes last,
        // as it reads the new level and the smaller stock.
        _containersProxy.RemoveItems(price, _backpacks.GetInventoryWithBags(), "Upgrade", _instance->Name());
        _levels.LevelUp(*_instance);
        Show();
    };
    _removeItems.Fire({.Ingredients = price,
                       .OnEnough = {this, onEnough},
                       .Placement = "buy.ingridients.upgrade." + _instance->Name()});
}

}  // namespace stations

COMPONENT(stations::UIStatusStoragePanel)
SERVICE(stations::StatusStorageManager)
