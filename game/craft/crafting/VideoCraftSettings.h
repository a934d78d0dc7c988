#pragma once
#include "game/framework/tables/Table.h"

namespace craft {

// Whether a video may pay for what is missing.
class VideoCraftSettings final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_maxRubiesNeedForShow, _totalRubyPriceForAvailable)
    int MaxRubiesNeedForShow() const { return _maxRubiesNeedForShow; }              // for what is missing, at most
    int TotalRubyPriceForAvailable() const { return _totalRubyPriceForAvailable; }  // for all ingredients, at least

private:
    int _maxRubiesNeedForShow = 0, _totalRubyPriceForAvailable = 0;
};

}  // namespace craft
