/*
 * Opens extra output cells for a video each and keeps buttons and cells in step with the station's
 * entries. Locks reads those entries, and Block and the panel both follow it. Begin has to run
 * before EverySecond, because ListenLocks stores the state that ShowButtonsOpenCells compares
 * with.
 */
#include "game/stations/timed/CollectorManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/model/StationInstance.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace stations {

// open needs an element for each video button, as it is indexed without a check.
void UICollectorPanel::ListenLocks(engine::Callback<int> onOpen, const std::vector<bool>& open) {
    for (int i = 0; i < static_cast<int>(_videos.size()); ++i) {
        _videos[i]->Listen({this, [=] { onOpen(i); }});
        _videos[i]->Object().SetActive(!open[i]);
    }
    _open = open;
}
void UICollectorPanel::Unlisten() {
    for (const auto& video : _videos) video->Unlisten();
    UIStationAbstractPanel::Unlisten();
}
void UICollectorPanel::ShowButtonsOpenCells(const std::vector<bool>& open, bool videoReady, bool noInternet) {
    for (std::size_t i = 0; i < _videos.size(); ++i) {
        // A cell that was still closed at the last call has just been opened, so its button fades
        // instead of vanishing.
        if (!open[i])
            _videos[i]->Object().SetActive(videoReady && !noInternet);
        else if (!_open[i])
            FadeAway(*_videos[i]);
        // A closed cell shows one of three: the button, this sign or the one below. No internet
        // goes before no video.
        _noInternetMedium[i]->SetActive(!open[i] && noInternet);
        _noVideo[i]->SetActive(!open[i] && !videoReady && !noInternet);
    }
    _open = open;
}

void CollectorManager::Begin() {
    _view->Listen({this, &CollectorManager::TakeAll}, {this, [this] { ShowDoubling("doublenet"); }});
    _view->ListenLocks({this, &CollectorManager::OnOpenCell}, Locks());
    Block();
}
std::vector<bool> CollectorManager::Locks() const {
    std::vector<bool> open;
    for (const char* lock : {"Cell0", "Cell1"}) {
        // A missing entry counts as closed.
        const app::LongEntry* entry = _instance->Entry(lock);
        open.push_back(entry && entry->Value == 1);
    }
    return open;
}
void CollectorManager::Block() {
    const auto open = Locks();
    // Output cells 2 and 3 answer to locks 0 and 1; later cells stay unblocked.
    for (int i = OpenCells; i < Output()->Length(); ++i)
        Output()->At(i).SetBlocked(i - OpenCells < static_cast<int>(open.size()) && !open[i - OpenCells]);
}
void CollectorManager::EverySecond() {
    // Only a started stack with room counts; an empty cell doesn't.
    const bool hasRoom = std::ranges::any_of(Output()->Cells(), [](items::Cell& cell) {
        return cell.Thing && !cell.IsBlocked() && cell.Quantity < cell.Thing->StackSize;
    });
    _view->ShowButtonSpeedUp(hasRoom && _advertise.IsVideoReady());
    _view->ShowButtonsOpenCells(Locks(), _advertise.IsVideoReady(), _advertise.NoInternet());
}
void CollectorManager::OnOpenCell(int lock) {
    _advertise.ShowVideo("cell",
                         {this, [this, lock] {
                              // The panel may have been left while the video ran.
                              if (!_instance) return;
                              _instance->Entry("Cell" + std::to_string(lock))->Value = 1;
                              // Both read the entry just written, so the cell opens now and not a
                              // second later.
                              Block();
                              EverySecond();
                              _analytics.Event("station.container.open", {{"containerindex", std::to_string(lock)}});
                          }});
}

}  // namespace stations

COMPONENT(stations::UICollectorPanel)
SERVICE(stations::CollectorManager)
