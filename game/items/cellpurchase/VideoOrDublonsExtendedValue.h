#pragma once
#include "engine/core/Fields.h"

#include <string>

namespace items {

ENUM(VideoOrDublonsTypeWindow, OpenInventoryCell, OpenStationCell)

// One more cell, for money or videos. What opens with it is the popup VideoOrDublonsExtendedManager; OnBuy opens the
// cell.
struct VideoOrDublonsExtendedValue {
    VideoOrDublonsTypeWindow WindowType = VideoOrDublonsTypeWindow::OpenInventoryCell;
    std::string WatchKey;   // under which the videos seen are counted
    int MaxWatchVideo = 0;  // that open the cell; 0: none do
    int CostHard = 0, CostSoft = 0, CostFerrite = 0;
    engine::Callback<> OnBuy;
    std::string Analytics;  // where it is offered
};

}  // namespace items
