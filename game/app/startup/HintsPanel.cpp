#include "game/app/startup/HintsPanel.h"

#include "engine/core/Random.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>
#include <limits>

namespace app {

void HintsData::Initialize() {
    std::vector<HintValue> visible;
    std::copy_if(_hints.begin(), _hints.end(), std::back_inserter(visible), [](auto& hint) { return hint.Visible; });
    std::stable_sort(visible.begin(), visible.end(), [](auto& a, auto& b) { return a.Order < b.Order; });
    _orderedHints.clear();
    for (HintValue& hint : visible) _orderedHints.push_back(std::move(hint.Uid));
}
std::string HintsData::Get(int index) const {
    return _orderedHints.empty() ? "" : _orderedHints[static_cast<std::size_t>(index) % _orderedHints.size()];
}
std::string HintsData::GetRandom(engine::Random& random) const {
    return _hints.empty() ? "" : Get(random.Int(0, static_cast<int>(_hints.size())));
}

void HintsPanelView::SetHint(const std::string& text) { _hint->SetText(text); }

HintsPanelManager::HintsPanelManager(HintsPanelView* view, framework::IDataService& dataService, HintsData& hintsData,
                                     framework::LocalizationManager& localization, engine::Random& random,
                                     engine::Later& later)
    : PanelManager(view),
      _dataService(dataService),
      _hintsData(hintsData),
      _localization(localization),
      _random(random),
      _later(later) {}

void HintsPanelManager::Attach(engine::Transform& parent) {
    LoadHintIdx();
    AbstractPanelManager::Attach(parent);
    ShowNextHint();
}
void HintsPanelManager::Detach() {
    _next.Cancel();
    AbstractPanelManager::Detach();
}

void HintsPanelManager::ShowNextHint() {
    if (!_view) return;
    std::string uid;
    if (_view->IsRandom()) {
        _hintIdx = _hintsData.Size() ? _random.Int(0, _hintsData.Size()) : 0;
        uid = _hintsData.GetRandom(_random);
    } else {
        _hintIdx = _hintIdx == std::numeric_limits<int>::max() ? 0 : _hintIdx + 1;
        uid = _hintsData.Get(_hintIdx);
    }
    SaveHintIdx();
    _view->SetHint(uid.empty() ? "" : _localization.Get("Hints." + uid));
    _next.Cancel();
    _next = _later.In(
        this, _view->Duration(), [this] { ShowNextHint(); }, engine::Timing::Real);
}

void HintsPanelManager::LoadHintIdx() {
    if (!_dataService.Has(HINT_IDX_KEY)) _dataService.SetInt(HINT_IDX_KEY, 0);
    _hintIdx = _dataService.GetInt(HINT_IDX_KEY);
}
void HintsPanelManager::SaveHintIdx() { _dataService.SetInt(HINT_IDX_KEY, _hintIdx); }

}  // namespace app

TABLE(app::HintsData, "HintsData")
COMPONENT(app::HintsPanelView)
SERVICE(app::HintsPanelManager)
