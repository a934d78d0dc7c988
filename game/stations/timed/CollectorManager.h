#pragma once
#include "game/stations/timed/StationStorageManager.h"

#include <vector>

namespace stations {

// Of its cells the third and fourth are opened with a video each.
class UICollectorPanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _videos, _noInternetMedium, _noVideo)
    void ListenLocks(engine::Callback<int /*lock*/> onOpen, const std::vector<bool>& open);
    void Unlisten() override;
    void ShowButtonsOpenCells(const std::vector<bool>& open, bool videoReady, bool noInternet);

private:
    std::vector<engine::Ref<ui::UISimpleButton>> _videos;
    std::vector<engine::Ref<engine::SceneObject>> _noInternetMedium, _noVideo;
    std::vector<bool> _open;
};

// A station that collects by itself, now this thing, now that. No table row is of its kind.
class CollectorManager final : public StationStorageManager {
public:
    CollectorManager(UICollectorPanel* view, StationStorageManagerNeeds needs)
        : StationStorageManager(view, needs), _view(view) {}
    std::string Uid() const override { return "Collector"; }

private:
    static constexpr int OpenCells = 2;
    void Begin() override;
    void EverySecond() override;
    bool Takes(int, const items::CellContent&) const override { return false; }
    std::vector<bool> Locks() const;  // which are open
    void OnOpenCell(int lock);
    void Block();  // closes the cells whose locks aren't open
    const engine::Ref<UICollectorPanel> _view;
};

}  // namespace stations
