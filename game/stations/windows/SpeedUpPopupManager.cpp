/*
 * Fills a popup that offers a video, dublons or a free button, and passes the press on to the
 * callbacks its opener brought. Open() stores the data, then derives texts, icon and visible
 * buttons from it. The same _data is read again when a button is pressed, so it has to stay as it
 * is while the popup is open. IsGift() decides at several points: the description, the buttons and
 * what a free answer uses up.
 */
#include "game/stations/windows/SpeedUpPopupManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/model/Stations.h"
#include "game/stations/upgrades/FreeUpgrade.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

using Type = SpeedUpPopupData::Type;

// --- The view ---

void SpeedUpPopup::Listen(engine::Callback<> onVideo, engine::Callback<> onDublons, engine::Callback<> onFree,
                          engine::Callback<> onClose) {
    // onClose serves twice, for the button and for the window's own closing, so it is copied here
    // and moved only in the last line.
    _videoButton->Listen(std::move(onVideo)), _dublonsButton->Listen(std::move(onDublons));
    _freeButton->Listen(std::move(onFree)), _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void SpeedUpPopup::Unlisten() {
    for (const auto& button : {_videoButton, _dublonsButton, _freeButton, _close}) button->Unlisten();
}
void SpeedUpPopup::SetTexts(const std::string& title, const std::string& action, const std::string& description) {
    _title->SetText(engine::Upper(title)), _actionName->SetText(engine::Upper(action));
    _description->SetText(description);
}
void SpeedUpPopup::SetPrices(int dublons, const std::string& video) {
    _dublonsCost->SetText(engine::ToText(dublons)), _videoSpeedUp->SetText(video);
}
void SpeedUpPopup::SetIcon(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }
// TooDear overrides the three ways to pay and puts the note in their place; the close button
// depends on Close alone.
void SpeedUpPopup::ShowButtons(const Shown& shown) {
    _videoButton->Object().SetActive(shown.Video && !shown.TooDear);
    _dublonsButton->Object().SetActive(shown.Dublons && !shown.TooDear);
    _freeButton->Object().SetActive(shown.Free && !shown.TooDear);
    _disabledButton->SetActive(shown.TooDear);
    _close->Object().SetActive(shown.Close);
}

// --- Its manager ---

void SpeedUpPopupManager::Listen() {
    // The lambdas look into _data at the press, not now, so they call the answers of the latest
    // Open().
    _view->Listen({this, [this] { _data.OnVideo(); }}, {this, [this] { _data.OnDublons(); }},
                  {this, &SpeedUpPopupManager::OnFree}, {this, &SpeedUpPopupManager::OnClose});
    _statisticsHappened.Fire("window.speedUpPopup.open", 1);
}

void SpeedUpPopupManager::Open(SpeedUpPopupData data) {
    constexpr int LeastForVideo = 20, Dearest = 10'000;
    // Stored before anything else, because GetDescription(), GetIcon() and IsGift() read the
    // member.
    _data = std::move(data);
    const bool buysParts = _data.WindowType == Type::StartCook;  // the work itself takes its time
    const bool isCraft = _data.WindowType == Type::CookSpeedUp || buysParts;
    const bool isUpgrade = _data.WindowType == Type::StartUpgrade;
    // Stays null for the other types and for an unknown recipe. StartCook then falls back from the
    // product's name to the "Buttons.Make" text.
    const StationRecipe* asked = buysParts ? _stations.GetRecipe(_data.RecipeName) : nullptr;
    _view->SetTexts(_localization.Get(buysParts   ? "Lock.Lacks"
                                      : isCraft   ? "Fast.Craft"
                                      : isUpgrade ? "UpgradeStation.Name"
                                                  : "Popups.Alert.Skipcraft"),
                    asked       ? _localization.Get(asked->Result.front().Thing.Uid, "Name")
                    : isCraft   ? _localization.Get("Buttons.Make")
                    : isUpgrade ? _localization.Get("Buttons.Upgrade")
                                : _localization.Get("SpeedUp.Name"),
                    GetDescription());
    _view->SetPrices(_data.DublonsCost, _data.VideoSpeedUp);
    _view->SetIcon(GetIcon());

    // The story's gift has to be taken; what costs nothing by itself may be left.
    const bool isGift = IsGift(), isFree = isGift || (_data.OnFree && !_data.DublonsCost);
    // At a price of 50 with 20 seconds left only dublons are offered; from 21 seconds on the video
    // joins them, unless the type is WithoutVideo. A price of 10000 can still be paid, 10001 shows
    // the note. A price of 0 without OnFree gives neither the free nor the dublons button.
    _view->ShowButtons(
        {.Video = !isFree && _data.WindowType != Type::WithoutVideo && _data.RemainingTime > LeastForVideo,
         .Dublons = !isFree && _data.DublonsCost,
         .Free = isFree,
         .Close = !isGift,
         .TooDear = _data.DublonsCost > Dearest});
}
// Without an OnFree answer there is no gift, whatever FreeUpgrade says. StartCook is asked about
// with false, like the upgrades.
bool SpeedUpPopupManager::IsGift() const {
    return _data.OnFree && _freeUpgrade.IsFree(_data.WindowType == Type::CookSpeedUp);
}
std::string SpeedUpPopupManager::GetDescription() const {
    // A key brought by the opener wins. After it the free text comes first, so a WithoutVideo
    // popup that costs nothing gets Description3 and not Description2.
    if (!_data.Description.empty()) return _localization.Get(_data.Description);
    return _localization.Get(!_data.DublonsCost || IsGift()           ? "Popups.SpeedUp.Description3"
                             : _data.WindowType == Type::WithoutVideo ? "Popups.SpeedUp.Description2"
                                                                      : "Popups.SpeedUp.Description");
}
std::string SpeedUpPopupManager::GetIcon() const {
    const StationRecipe* recipe = _stations.GetRecipe(_data.RecipeName);
    // Expects a known recipe to have at least one result. One whose result has no item goes on to
    // the station's icon below.
    if (recipe && recipe->Result.front().Item) return recipe->Result.front().Item->Icon;
    const std::vector<std::string> asked = engine::Split(_data.RecipeName, ".");  // "button.upgrade.Loom.2"
    // Only a name of exactly four parts is read as an upgrade: the example gives "Loom" at index
    // 2. Others get the general icon.
    const Station* improved = asked.size() == 4 ? _stations.Find(asked[2]) : nullptr;
    return improved ? improved->Icon : "UIicon_action_07";
}

// The free button shows only when OnFree is set, so the answer can be called unchecked. IsGift()
// is asked before DisableFor(), and only a gift is used up; a mere price of 0 leaves FreeUpgrade
// alone.
void SpeedUpPopupManager::OnFree() {
    OnClose();
    if (IsGift()) _freeUpgrade.DisableFor(_data.StationName);
    _data.OnFree();
}
// Runs for the free answer too, so that one also counts as a close in the statistics.
void SpeedUpPopupManager::OnClose() {
    _statisticsHappened.Fire("window.speedUpPopup.close", 1);
    CloseSelf();
}

}  // namespace stations

COMPONENT(stations::SpeedUpPopup)
SERVICE(stations::SpeedUpPopupManager)
