/*
 * Lets the player cut short a running station improvement by video, by dublons or by a free offer.
 * The manager at the end wraps each way in a callback and sends them to the window together with
 * the timer's id. The window knows only that data: it reads the remaining time from the timer on
 * each Tick, sets texts and buttons by it, and calls back on a press. The station's ProcessCount
 * entry links everything, as it names the timer that counts for the improvement.
 */
#include "game/stations/upgrades/StationUpgradeSpeedUpManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/stations/upgrades/FreeUpgrade.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace stations {

// --- The window ---

void StationUpgradeSpeedUpWindowView::Listen(engine::Callback<> onVideo, engine::Callback<> onDublons,
                                             engine::Callback<> onFree, engine::Callback<> onClose) {
    _videoButton->Listen(std::move(onVideo)), _dublonsButton->Listen(std::move(onDublons));
    // The close button gets a copy, because the same callback is moved away on the next line.
    _freeButton->Listen(std::move(onFree)), _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void StationUpgradeSpeedUpWindowView::Unlisten() {
    for (const auto& button : {_videoButton, _dublonsButton, _freeButton, _close}) button->Unlisten();
}
void StationUpgradeSpeedUpWindowView::SetIcon(const std::string& icon) {
    // An empty name leaves the present picture in place.
    if (!icon.empty()) ui::UISupport::SetSprite(_icon.Get(), icon);
}
void StationUpgradeSpeedUpWindowView::Set(int price, const std::string& video, const std::string& remaining) {
    _dudlonsCost->SetText(engine::ToText(price)), _videoSpeedUp->SetText(video), _description->SetText(remaining);
}
void StationUpgradeSpeedUpWindowView::ShowButtons(bool video, bool dublons, bool free) {
    _videoButton->Object().SetActive(video), _dublonsButton->Object().SetActive(dublons);
    // The close button gives way while the free one is offered.
    _freeButton->Object().SetActive(free), _close->Object().SetActive(!free);
}

void StationUpgradeSpeedUpWindowManager::Open(StationUpgradeSpeedUpValue data) {
    _data = std::move(data);
    // Reads the name from _data, as the parameter has been moved from by now.
    if (const Station* station = _stations.Find(_data.StationName)) _view->SetIcon(station->Icon);
    _isOpen = true;
    // Fills in the texts and buttons at once instead of waiting for the next frame.
    Tick();
}
void StationUpgradeSpeedUpWindowManager::Listen() {
    // Gain and price are worked out at the moment of the press, not when the window opened, so
    // they fit the time that is left then.
    _view->Listen({this, [this] { _data.OnVideo(VideoGain()); }},
                  {this, [this] { _data.OnDublons(framework::Cost::GetInt(static_cast<float>(Remaining()))); }},
                  {this, &StationUpgradeSpeedUpWindowManager::OnFree},
                  {this, &StationUpgradeSpeedUpWindowManager::OnClose});
    _statisticsHappened.Fire("window.speedUpPopup.open", 1);
}
void StationUpgradeSpeedUpWindowManager::Unlisten() {
    _isOpen = false;
    Extends::Unlisten();
}
int StationUpgradeSpeedUpWindowManager::Remaining() const {
    // Never below 0, so an ended timer gives no negative price or text.
    return std::max(_gameTimer.GetRemainingTimeInInteger(_data.RemainingGameTimerId), 0);
}
int StationUpgradeSpeedUpWindowManager::VideoGain() const {
    // A video can't save more than is left: with a setting of 600 seconds and 400 to go it shows
    // 400.
    return std::min(Remaining(), _extraSettings.StationUpgradeSpeedUpSecondForVideo);
}
void StationUpgradeSpeedUpWindowManager::Tick() {
    constexpr int MinSecondsForVideoButton = 20;
    if (!_isOpen) return;
    const int remaining = Remaining(), price = framework::Cost::GetInt(static_cast<float>(remaining));
    _view->Set(price, framework::TimeUtil::GetHMS(VideoGain()),
               remaining ? framework::TimeUtil::GetHMS(remaining) : "");
    // Passing true lets the laboratory's offer count here as well.
    const bool free = _freeUpgrade.IsFree(true);
    // The video button needs more than 20 seconds: it shows at 21 and not at 20. The dublons
    // button goes when the price is 0 or the offer is free.
    _view->ShowButtons(remaining > MinSecondsForVideoButton, price && !free, free);
}
void StationUpgradeSpeedUpWindowManager::OnFree() {
    // Closing leaves _data as it is, so the station's name and the callback can still be used
    // below.
    OnClose();
    _freeUpgrade.DisableFor(_data.StationName);
    _data.OnFree();
}
void StationUpgradeSpeedUpWindowManager::OnClose() {
    _statisticsHappened.Fire("window.speedUpPopup.close", 1);
    CloseSelf();
}

// --- Who opens it ---

StationUpgradeSpeedUpManager::StationUpgradeSpeedUpManager(StationUpgradeSpeedUpManagerNeeds needs)
    : StationUpgradeSpeedUpManagerNeeds(needs),
      _window(_windows.Window<StationUpgradeSpeedUpWindowManager, StationUpgradeSpeedUpValue>()) {}

bool StationUpgradeSpeedUpManager::UpgradeNow(const StationInstance& station) const {
    const app::LongEntry* timer = station.Entry("ProcessCount");
    return timer && timer->Value && _gameTimer.GetRemainingTimeInInteger(static_cast<int>(timer->Value)) > 0;
}

// An answer counts only while that improvement runs.
void StationUpgradeSpeedUpManager::SpeedUpWindowShow(StationInstance& station) {
    // The entry is read without a test, so the station must have one.
    const int timer = static_cast<int>(station.Entry("ProcessCount")->Value);
    const auto onlyNow = [this, timer, target = engine::Ref<StationInstance>(&station)](auto answer) {
        return engine::Callback<>(this, [=, this] {
            // Comparing ids ties the answer to the timer the window was opened for. If that was 7
            // and Shorten has since stored 8, a late answer for 7 does nothing.
            if (target && UpgradeNow(*target) && target->Entry("ProcessCount")->Value == timer) answer(*target);
        });
    };
    const auto shorten = onlyNow([this, timer](StationInstance& target) {
        Shorten(target, timer);
        _onBack.Fire();
    });
    const auto finish = onlyNow([this, timer](StationInstance& target) { Finish(target, timer); });
    const auto pay = [this, finish, name = station.Name()](int price) {
        // The work is finished in the callback given to the subtraction, not right after firing
        // it.
        _dublonSignals.DublonSubtract.Fire(price, {this, [this, finish] { finish(), _onBack.Fire(); }}, {},
                                           name + "-speedup_station_upgrade");
    };
    // The seconds passed in are ignored, because Shorten takes the setting itself. For the
    // campfire a free offer replaces the video: it is used up, and the time is cut at once.
    const auto watch = [this, shorten, name = station.Name()](int) {
        if (name == "Campfire" && _freeUpgrade.IsFreeForCampfire()) return _freeUpgrade.DisableForCampfire(), shorten();
        _advertiseShow.ShowVideo("speedup.station.upgrade", {this, shorten});
    };
    _window.Fire({.OnVideo = {this, watch},
                  .OnDublons = {this, pay},
                  .OnFree = finish,
                  .RemainingGameTimerId = timer,
                  .StationName = station.Name()});
}
void StationUpgradeSpeedUpManager::Finish(StationInstance& station, int timer) {
    _gameTimer.StopTimer(timer, true);  // its end raises the level
    // With 0 stored, UpgradeNow and the upgrade panel see no running improvement.
    station.Entry("ProcessCount")->Value = 0;
}
void StationUpgradeSpeedUpManager::Shorten(StationInstance& station, int timer) {
    // Read before the timer is stopped, while it still knows its time. With a setting of 600, 900
    // seconds left become 300, and 400 would give -200, which is raised to 0 below.
    const int left = _gameTimer.GetRemainingTimeInInteger(timer) - _extraSettings.StationUpgradeSpeedUpSecondForVideo;
    // Passes false where Finish passes true: the improvement isn't over, it goes on under a new
    // timer.
    _gameTimer.StopTimer(timer, false);
    // The new id has to be stored, or the station would still point to the stopped timer.
    station.Entry("ProcessCount")->Value = _gameTimer.Start(static_cast<float>(std::max(left, 0)), false, false);
}

}  // namespace stations

COMPONENT(stations::StationUpgradeSpeedUpWindowView)
SERVICE(stations::StationUpgradeSpeedUpWindowManager)
SERVICE(stations::StationUpgradeSpeedUpManager)
